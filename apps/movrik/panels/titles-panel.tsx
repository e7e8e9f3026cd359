import { addOverlay, type Overlay } from "../edit/placing.ts";
import { type Card, drawCard } from "../film/card.ts";
import { CARDS, TITLES } from "../film/presets.ts";
import { drawTitle, loadTitleFont, type Pen, type Title } from "../film/title.ts";
import { playerNow } from "../work/stage.ts";
import { change, filmBefore, setEditor } from "../work/work.ts";
import { Preview } from "./preview.tsx";

const FRAME = [1920, 1080] as const;
const GROUND = "#0d0a06";

function onFrame(pen: Pen) {
  pen.scale(240 / FRAME[0], 240 / FRAME[0]);
  pen.fillStyle = GROUND;
  pen.fillRect(0, 0, ...FRAME);
}

const titlePictures = TITLES.map((title) => (pen: Pen, again: () => void) => {
  loadTitleFont(title, again);
  onFrame(pen);
  drawTitle(pen, { ...title, anim: "none", dur: 5, ...(title.anim === "scroll" && { y: 0 }) }, 2, ...FRAME);
});
const cardPictures = CARDS.map((card) => (pen: Pen) => {
  onFrame(pen);
  drawCard(pen, card, ...FRAME);
});

function add(overlay: Overlay) {
  const { film, clip } = addOverlay(filmBefore(), overlay, playerNow()?.t ?? 0);
  change(film, { sel: [clip.id] });
}
export function TitlesPanel({ isFolded }: { isFolded: boolean }) {
  const addTitle = (title: Title & { name: string }) => {
    add({ ...title, type: "title" });
    // Its words are an example: what comes next is to write one's own.
    if (isFolded) setEditor({ panel: "clip" });
  };
  const addCard = (card: Card & { name: string }) => {
    add({ ...card, type: "card", name: `${card.name} card` });
    if (isFolded) setEditor({ panel: null });
  };
  return (
    <>
      <h3>
        titles <small>{isFolded ? "TAP" : "CLICK"} TO ADD AT PLAYHEAD</small>
      </h3>
      <div className="presets">
        {TITLES.map((title, at) => (
          <button key={title.name} type="button" onClick={() => addTitle(title)}>
            <Preview draw={titlePictures[at]!} />
            {title.name}
          </button>
        ))}
      </div>
      <h3>color cards</h3>
      <div className="presets">
        {CARDS.map((card, at) => (
          <button key={card.name} type="button" onClick={() => addCard(card)}>
            <Preview draw={cardPictures[at]!} />
            {card.name}
          </button>
        ))}
      </div>
    </>
  );
}
