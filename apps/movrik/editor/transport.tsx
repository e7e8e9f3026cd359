import { useEffect, useRef } from "react";
import { Icon } from "#kit/icons/icon.tsx";
import { FPS, projectDuration } from "../film/film.ts";
import { fmt } from "../film/fmt.ts";
import type { Player } from "../playing/player.ts";
import { seekTo, step, togglePlay } from "../work/commands.ts";
import { useStage } from "../work/stage.ts";
import { useEditor } from "../work/work.ts";

/** Where the playhead is, and what moves it. */
export function Transport() {
  const player = useStage((stage) => stage.player);
  const isPlaying = useEditor((state) => state.isPlaying);
  const duration = useEditor(({ film }) => (film ? projectDuration(film) : 0));
  return (
    <div className="transport">
      <p className="time label">
        <Time />
        <small>/ {fmt(duration)}</small>
      </p>
      <div className="keys">
        <button
          type="button"
          className="icon-btn"
          aria-label="Go to start"
          title="Go to start (Home)"
          onClick={() => seekTo(0)}
        >
          <Icon name="skipBack" />
        </button>
        <button
          type="button"
          className="icon-btn"
          aria-label="Back one frame"
          title="Back one frame (←)"
          onClick={() => step(-1 / FPS)}
        >
          <Icon name="chevL" />
        </button>
        <button
          type="button"
          className="icon-btn play"
          aria-label={isPlaying ? "Pause" : "Play"}
          title="Play / pause (Space)"
          onClick={togglePlay}
        >
          <Icon name={isPlaying ? "pause" : "play"} />
        </button>
        <button
          type="button"
          className="icon-btn"
          aria-label="Forward one frame"
          title="Forward one frame (→)"
          onClick={() => step(1 / FPS)}
        >
          <Icon name="chevR" />
        </button>
        <button
          type="button"
          className="icon-btn"
          aria-label="Go to end"
          title="Go to end (End)"
          onClick={() => seekTo(duration)}
        >
          <Icon name="skipFwd" />
        </button>
      </div>
      <div className="rest">
        {player && <Meter player={player} isPlaying={isPlaying} />}
        <button
          type="button"
          className="icon-btn"
          aria-label="Full screen preview"
          title="Full screen preview"
          onClick={() => player && fillScreen(player.canvas)}
        >
          <Icon name="fullscreen" />
        </button>
      </div>
    </div>
  );
}

/** There the picture stands alone: a tap on it plays and pauses. */
function fillScreen(canvas: HTMLCanvasElement) {
  canvas.onclick = () => document.fullscreenElement === canvas && togglePlay();
  canvas.requestFullscreen?.().catch(() => {});
}

/** It changes with each picture: React has no part in it. */
function Time() {
  const words = useRef<HTMLElement>(null);
  const player = useStage((stage) => stage.player);
  useEffect(
    () =>
      player?.onTime((t) => {
        words.current!.textContent = fmt(t, true);
      }),
    [player],
  );
  return <b ref={words}>{fmt(0, true)}</b>;
}

function Meter({ player, isPlaying }: { player: Player; isPlaying: boolean }) {
  const bar = useRef<HTMLElement>(null);
  useEffect(() => {
    if (!isPlaying) return;
    const element = bar.current!;
    const stop = player.onTime(() => {
      element.style.scale = `1 ${Math.min(1, player.level() * 1.4)}`;
    });
    return () => {
      stop();
      element.style.scale = "1 0";
    };
  }, [player, isPlaying]);
  return (
    <span className="meter" title="Output level">
      <i ref={bar} />
    </span>
  );
}
