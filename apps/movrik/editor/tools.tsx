import { Icon } from "#kit/icons/icon.tsx";
import type { IconName } from "#kit/icons/table.ts";
import { menu } from "#kit/notices/menu.tsx";
import { isOn } from "../film/draw-film.ts";
import { clipById, clipDur, clipEnd, FPS, isAudio, type MovrikClip } from "../film/film.ts";
import {
  addMarker,
  duplicate,
  newTrack,
  remove,
  removeMarker,
  setTool,
  split,
  toggleClosing,
  toggleSnap,
  zoomIn,
  zoomOut,
} from "../work/commands.ts";
import { playerNow, timelineNow } from "../work/stage.ts";
import { choose, editor, filmNow, type Panel, useEditor } from "../work/work.ts";
import { openPanel, SHEETS } from "./sheets.ts";

interface Tool {
  label: string;
  icon: IconName;
  action: (button: HTMLElement) => void;
}
const sheet = (panel: Panel): Tool => ({
  ...SHEETS[panel],
  label: SHEETS[panel].title,
  action: () => openPanel(panel),
});
/** Whoever works on a clip sees it: the playhead goes into it, past what fades in. */
function seeChosen(): void {
  const { film, sel } = editor();
  const clip = film && sel.length === 1 ? clipById(film, sel[0]) : undefined;
  const player = playerNow();
  if (!clip || !player || isAudio(clip)) return;
  const settled = clip.start + Math.min(1, clipDur(clip) / 2);
  if (player.t >= settled && player.t < clipEnd(clip)) return;
  player.pause();
  player.seek(settled);
}
/** Effects are for what is on the screen: behind the sheet nobody can choose a clip. */
function chooseSeen(): void {
  const film = filmNow();
  const t = playerNow()?.t ?? 0;
  const isSeen = (clip: MovrikClip) => clip.type !== "title" && !isAudio(clip) && isOn(film, clip, t);
  const clip = film.tracks.map(({ id }) => film.clips.find((one) => one.track === id && isSeen(one))).find(Boolean);
  if (clip) choose(clip.id);
}
const onClip = (panel: Panel): Tool => ({
  ...sheet(panel),
  action: () => {
    seeChosen();
    openPanel(panel);
  },
});

const SPLIT: Tool = { label: "Split", icon: "scissors", action: split };

const WHOLE: readonly Tool[] = [
  sheet("media"),
  sheet("titles"),
  {
    ...sheet("effects"),
    action: () => {
      chooseSeen();
      openPanel("effects");
    },
  },
  sheet("audio"),
  SPLIT,
  { label: "More", icon: "more", action: moreMenu },
];
const CHOSEN: readonly Tool[] = [
  SPLIT,
  onClip("clip"),
  onClip("effects"),
  { label: "Duplicate", icon: "duplicate", action: duplicate },
  { label: "Delete", icon: "trash", action: () => remove() },
  { label: "Done", icon: "check", action: () => choose() },
];

/** At the thumb: what can be added, or what can be done with the chosen clip. */
export function Tools() {
  const isChosen = useEditor(({ sel }) => sel.length > 0);
  const isCutting = useEditor(({ tool }) => tool === "razor");
  if (isCutting)
    return (
      <nav className="tools cutting" aria-label="Tools">
        <p>Tap a clip where it is to be cut.</p>
        <button type="button" className="btn primary" onClick={() => setTool("select")}>
          Done
        </button>
      </nav>
    );
  return (
    <nav className="tools" aria-label="Tools">
      {(isChosen ? CHOSEN : WHOLE).map(({ label, icon, action }) => (
        <button key={label} type="button" onClick={({ currentTarget }) => action(currentTarget)}>
          <Icon name={icon} size={22} />
          <span>{label}</span>
        </button>
      ))}
    </nav>
  );
}

function moreMenu(button: HTMLElement) {
  const { snap, closesUp } = editor();
  const t = playerNow()?.t ?? 0;
  const marker = filmNow().markers.find((at) => Math.abs(at - t) < 0.5 / FPS);
  const on = (isOn: boolean, icon: IconName) => (isOn ? "check" : icon);
  menu(button, [
    { label: "Project", icon: "gear", action: () => openPanel("film") },
    { label: "Fit timeline", icon: "fitAll", action: () => timelineNow()?.fit() },
    { label: "Zoom in", icon: "zoomIn", action: zoomIn },
    { label: "Zoom out", icon: "zoomOut", action: zoomOut },
    "-",
    marker === undefined
      ? { label: "Add marker", icon: "flag", action: addMarker }
      : { label: "Remove marker", icon: "flag", action: () => removeMarker(marker) },
    { label: "Add video track", icon: "video", action: () => newTrack("video") },
    { label: "Add audio track", icon: "music", action: () => newTrack("audio") },
    "-",
    { label: "Snapping", icon: on(snap, "magnet"), action: toggleSnap },
    { label: "Cutting closes gaps", icon: on(closesUp, "ripple"), action: toggleClosing },
    { label: "Cut where I tap", icon: "scissors", action: () => setTool("razor") },
  ]);
}
