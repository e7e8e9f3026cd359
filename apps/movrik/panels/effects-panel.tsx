import { useMemo } from "react";
import { Icon } from "#kit/icons/icon.tsx";
import { toast } from "#kit/notices/toast.ts";
import { clipById, isAudio, type MovrikClip, type TransitionType } from "../film/film.ts";
import { filterCss, LOOKS } from "../film/looks.ts";
import { TRANSITIONS } from "../film/transitions.ts";
import { playerNow } from "../work/stage.ts";
import { changeClips, editor, useEditor } from "../work/work.ts";
import { Preview } from "./preview.tsx";

const hasLook = (clip: MovrikClip) => clip.type !== "title" && !isAudio(clip);
const chosen = (is: (clip: MovrikClip) => boolean) => {
  const { film, sel } = editor();
  return sel.filter((id) => {
    const clip = film && clipById(film, id);
    return clip && is(clip);
  });
};

function applyLook(filters: MovrikClip["filters"]) {
  const ids = chosen(hasLook);
  if (ids.length) changeClips(ids, (clip) => ({ ...clip, filters }));
  else toast("Select a video, image or card clip first.");
}

const LENGTH = 0.6;
type End = "in" | "out" | "both";

function applyTransition(type: TransitionType, end: End) {
  const ids = chosen((clip) => !isAudio(clip));
  if (!ids.length) {
    toast("Select a clip first.");
    return;
  }
  const next = ({ dur }: MovrikClip["tIn"]) => ({ type, dur: dur || LENGTH });
  changeClips(ids, (clip) => ({
    ...clip,
    ...(end !== "out" && { tIn: next(clip.tIn) }),
    ...(end !== "in" && { tOut: next(clip.tOut) }),
  }));
}

export function EffectsPanel() {
  useEditor(({ film, sel }) => `${sel.join()} ${film?.clips.length}`);
  const looks = chosen(hasLook).length;
  const others = chosen((clip) => !isAudio(clip)).length;
  // As the picture was when the panel was opened.
  const pictures = useMemo(() => {
    const picture = document.createElement("canvas");
    Object.assign(picture, { width: 240, height: 135 });
    const program = playerNow()?.canvas;
    if (program) picture.getContext("2d")!.drawImage(program, 0, 0, 240, 135);
    return LOOKS.map(({ filters }) => (pen: CanvasRenderingContext2D) => {
      pen.filter = filterCss(filters);
      pen.drawImage(picture, 0, 0);
    });
  }, []);
  return (
    <>
      <h3>
        looks <small>{looks ? `APPLIES TO ${looks} CLIP(S)` : "SELECT A CLIP"}</small>
      </h3>
      <div className="presets">
        {LOOKS.map(({ name, filters }, at) => (
          <button key={name} type="button" onClick={() => applyLook(filters)}>
            <Preview draw={pictures[at]!} />
            {name}
          </button>
        ))}
      </div>
      <h3>
        transitions <small>{others ? "FOR SELECTED" : "SELECT A CLIP"}</small>
      </h3>
      <ul className="transitions">
        {TRANSITIONS.map(({ type, label }) => (
          <li key={type}>
            <span>{label}</span>
            {(["in", "out", "both"] as const).map((end) => (
              <button
                key={end}
                type="button"
                className="chip"
                aria-label={`${label} ${end}`}
                onClick={() => applyTransition(type, end)}
              >
                {end}
              </button>
            ))}
          </li>
        ))}
      </ul>
      <button type="button" className="btn outline wide" onClick={() => applyTransition("none", "both")}>
        <Icon name="x" size={16} /> Remove transitions
      </button>
      <p className="hint">For a cross-dissolve, overlap two clips on V1 and V2 and give the top one a fade in.</p>
    </>
  );
}
