import { type DragEvent, useEffect, useLayoutEffect, useRef, useState } from "react";
import { useStore } from "zustand";
import { Icon } from "#kit/icons/icon.tsx";
import { menu } from "#kit/notices/menu.tsx";
import { addMedia } from "../edit/placing.ts";
import { snapPoints, snapTo } from "../edit/snapping.ts";
import type { MovrikTrack } from "../film/film.ts";
import { fmt } from "../film/fmt.ts";
import { mediaById } from "../library/records.ts";
import { DRAGGED } from "../panels/media-panel.tsx";
import type { Player } from "../playing/player.ts";
import { flipTrack, removeMarker } from "../work/commands.ts";
import { setStage } from "../work/stage.ts";
import { importHere, offerEnd } from "../work/take-in.ts";
import { change, editor, filmBefore, useEditor } from "../work/work.ts";
import type { Measures } from "./measures.ts";
import { Timeline } from "./timeline.ts";
import "./timeline.css";

const DESK: Measures = { head: 118, ruler: 26, video: 62, audio: 48 };
const PHONE: Measures = { head: 44, ruler: 32, video: 56, audio: 44 };

/** The lanes and their heads; what lies on them is drawn by hand. */
export function TimelineView({ player, isFolded }: { player: Player; isFolded: boolean }) {
  const measures = isFolded ? PHONE : DESK;
  const tracks = useStore(useEditor, ({ film }) => film?.tracks ?? []);
  const tool = useEditor((state) => state.tool);
  const place = useRef<HTMLDivElement>(null);
  const [timeline, setTimeline] = useState<Timeline | null>(null);
  const [over, setOver] = useState<string | null>(null);
  useLayoutEffect(() => {
    const made = new Timeline(place.current!, player, measures);
    setTimeline(made);
    setStage({ timeline: made });
    made.fit();
    const stop = player.onTime((t) => {
      made.placePlayhead();
      if (player.isPlaying) made.follow(t);
    });
    return () => {
      stop();
      setStage({ timeline: null });
      made.end();
    };
  }, [player, measures]);
  // Its lanes have moved.
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever there are others
  useEffect(() => timeline?.draw(), [timeline, tracks]);

  const dropped = (event: DragEvent) => {
    setOver(null);
    const track = timeline?.trackAt(event.clientY);
    if (!timeline || !track) return;
    const t = Math.max(0, timeline.timeAt(event.clientX));
    const item = mediaById(event.dataTransfer.getData(DRAGGED));
    if (item) {
      event.preventDefault();
      event.stopPropagation();
      const film = filmBefore();
      const { snap, pps } = editor();
      const start = snap ? snapTo(t, snapPoints(film, player.t), pps).t : t;
      const added = addMedia(film, item, { track, start });
      change(added.film, { sel: [added.clip.id] });
      player.seek(added.clip.start);
      if (item.kind === "audio") offerEnd();
    } else if (event.dataTransfer.files.length) {
      event.preventDefault();
      event.stopPropagation();
      void importHere([...event.dataTransfer.files], { track, start: t });
    }
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: files come by mouse and by the picker, and the keys are the editor's
    <div
      ref={place}
      className="movrik-timeline"
      data-tool={tool}
      style={
        {
          "--head": `${measures.head}px`,
          "--ruler": `${measures.ruler}px`,
          "--video": `${measures.video}px`,
          "--audio": `${measures.audio}px`,
        } as React.CSSProperties
      }
      onDragOver={(event) => {
        const { types } = event.dataTransfer;
        if (!types.includes("Files") && !types.includes(DRAGGED)) return;
        event.preventDefault();
        event.stopPropagation();
        setOver(timeline?.trackAt(event.clientY) ?? null);
      }}
      onDragLeave={() => setOver(null)}
      onDrop={dropped}
    >
      <div className="content">
        <div className="ruler-row">
          <i className="corner" />
          <canvas className="ruler" />
          <Markers player={player} />
        </div>
        {tracks.map((track) => (
          <div
            key={track.id}
            className="lane"
            data-kind={track.kind}
            data-locked={track.locked || undefined}
            data-over={over === track.id || undefined}
          >
            <Head track={track} isFolded={isFolded} />
          </div>
        ))}
        <div className="clips" />
        <i className="snap-line" hidden />
        <i className="playhead" />
      </div>
    </div>
  );
}

const SWITCHES = [
  { flag: "hidden", on: ["eyeOff", "Show track"], off: ["eye", "Hide track"] },
  { flag: "muted", on: ["mute", "Unmute"], off: ["volume", "Mute"] },
  { flag: "locked", on: ["lock", "Unlock"], off: ["unlock", "Lock"] },
] as const;

function Head({ track, isFolded }: { track: MovrikTrack; isFolded: boolean }) {
  const { id, name, kind } = track;
  const switches = SWITCHES.filter(({ flag }) => flag !== "hidden" || kind === "video");
  if (!isFolded)
    return (
      <div className="head">
        <b>{name}</b>
        {switches.map(({ flag, on, off }) => {
          const [icon, label] = track[flag] ? on : off;
          return (
            <button
              key={flag}
              type="button"
              className="icon-btn"
              title={label}
              aria-label={`${label} ${name}`}
              aria-pressed={track[flag] ?? false}
              onClick={() => flipTrack(id, flag)}
            >
              <Icon name={icon} size={15} />
            </button>
          );
        })}
      </div>
    );
  const set = switches.filter(({ flag }) => track[flag]);
  return (
    <button
      type="button"
      className="head"
      aria-label={`Track ${name}`}
      onClick={({ currentTarget }) =>
        menu(currentTarget, [
          { header: `Track ${name}` },
          ...switches.map(({ flag, on, off }) => {
            const [icon, label] = track[flag] ? on : off;
            return { label, icon, action: () => flipTrack(id, flag) };
          }),
        ])
      }
    >
      <b>{name}</b>
      {set.length > 0 && (
        <span>
          {set.map(({ flag, on }) => (
            <Icon key={flag} name={on[0]} size={12} />
          ))}
        </span>
      )}
    </button>
  );
}

function Markers({ player }: { player: Player }) {
  const markers = useEditor(({ film }) => film?.markers);
  const pps = useEditor((state) => state.pps);
  return markers?.map((at, place) => (
    <button
      // biome-ignore lint/suspicious/noArrayIndexKey: two markers may stand at one time
      key={place}
      type="button"
      className="marker"
      data-marker={at}
      title={`Marker ${place + 1} at ${fmt(at, true)} — double-click to remove`}
      aria-label={`Marker ${place + 1} at ${fmt(at, true)}`}
      style={{ "--at": `${at * pps}px` } as React.CSSProperties}
      onClick={() => player.seek(at)}
      onDoubleClick={() => removeMarker(at)}
    >
      <Icon name="flag" size={14} />
    </button>
  ));
}
