import { type DragEvent, useEffect, useLayoutEffect, useRef, useState } from "react";
import { useMedia } from "#kit/fold/media.ts";
import { SidePanel } from "#kit/fold/side-panel.tsx";
import { useBack } from "#kit/host/back.ts";
import { Icon } from "#kit/icons/icon.tsx";
import { useCover } from "#kit/notices/cover.ts";
import { NotSaved } from "#kit/notices/not-saved.tsx";
import { AudioPanel } from "../panels/audio-panel.tsx";
import { ClipPanel } from "../panels/clip-panel.tsx";
import { EffectsPanel } from "../panels/effects-panel.tsx";
import { MediaPanel } from "../panels/media-panel.tsx";
import { TitlesPanel } from "../panels/titles-panel.tsx";
import { Player } from "../playing/player.ts";
import { TimelineView } from "../timeline/timeline-view.tsx";
import { listenToKeys, setTool } from "../work/commands.ts";
import { coverAtRest } from "../work/cover.ts";
import { closeFilm } from "../work/open.ts";
import { setStage } from "../work/stage.ts";
import { importHere, pickHere } from "../work/take-in.ts";
import { choose, editor, filmNow, PHONE, setEditor, useEditor } from "../work/work.ts";
import { Head } from "./head.tsx";
import { Monitor } from "./monitor.ts";
import { openPanel, SHEETS, TABS } from "./sheets.ts";
import { useTimelineHeight } from "./timeline-height.ts";
import { ToolBar } from "./tool-bar.tsx";
import { Tools } from "./tools.tsx";
import { Transport } from "./transport.tsx";
import { WhyBlack } from "./why-black.tsx";
import "../panels/panels.css";
import "./editor.css";

const DRAW = { media: MediaPanel, titles: TitlesPanel, effects: EffectsPanel, audio: AudioPanel, clip: ClipPanel };

/** The picture, and around it what cuts it. */
export function Editor() {
  const isFolded = useMedia(PHONE);
  // Not the film itself: while a finger drags a clip, only that clip is drawn anew.
  const isEmpty = useEditor(({ film }) => !film?.clips.length);
  const panel = useEditor((state) => state.panel);
  const area = useRef<HTMLDivElement>(null);
  const program = useRef<HTMLCanvasElement>(null);
  const overlay = useRef<HTMLCanvasElement>(null);
  const [player, setPlayer] = useState<Player | null>(null);
  const height = useTimelineHeight(isFolded);
  useCover();
  useEffect(listenToKeys, []);
  useBack(() => {
    if (isFolded && editor().tool === "razor") setTool("select");
    else if (editor().sel.length) choose();
    else void closeFilm();
  });
  useLayoutEffect(() => {
    const made = new Player(program.current!, filmNow(), (isPlaying) => setEditor({ isPlaying }));
    const monitor = new Monitor(area.current!, overlay.current!, made);
    setPlayer(made);
    setStage({ player: made });
    const stops = [made.onTime(() => monitor.draw()), coverAtRest()];
    return () => {
      for (const stop of stops) stop();
      setStage({ player: null });
      monitor.end();
      made.end();
    };
  }, []);
  const Shown = panel && panel !== "film" ? DRAW[panel] : ClipPanel;
  const tab = TABS.find((one) => one === panel) ?? "media";
  const Tab = DRAW[tab];
  return (
    <main
      className="movrik-editor"
      data-covers=""
      data-sheet={(isFolded && panel) || undefined}
      style={{ "--timeline": `${height.now}px` } as React.CSSProperties}
      onDragOver={(event: DragEvent) => event.dataTransfer.types.includes("Files") && event.preventDefault()}
      onDrop={(event: DragEvent) => {
        event.preventDefault();
        void importHere([...event.dataTransfer.files]);
      }}
    >
      <Head isFolded={isFolded} tab={tab} />
      <NotSaved />
      {!isFolded && (
        <aside className="movrik-panel side" aria-label={SHEETS[tab].title}>
          <Tab isFolded={false} />
        </aside>
      )}
      <div className="stage">
        <div ref={area} className="monitor">
          <canvas ref={program} className="program" />
          <canvas ref={overlay} className="overlay" />
          {player && <WhyBlack player={player} />}
          {isEmpty && (
            <div className="empty-film">
              <p>Your film begins with a clip.</p>
              {isFolded && !panel && (
                <button type="button" className="btn primary" onClick={() => void pickHere()}>
                  <Icon name="plus" size={18} /> Add clips and photos
                </button>
              )}
            </div>
          )}
        </div>
        <Transport />
      </div>
      {!isFolded && (
        <aside className="movrik-panel side" aria-label="Inspector">
          <ClipPanel />
        </aside>
      )}
      <div className="lower">
        <div ref={height.edge} className="upper-edge" title="Drag for more room" />
        {!isFolded && <ToolBar />}
        {player && <TimelineView player={player} isFolded={isFolded} />}
      </div>
      {isFolded && <Tools />}
      {isFolded && panel && (
        <SidePanel key={panel} {...SHEETS[panel]} onClose={() => openPanel(null)}>
          <div className="movrik-panel">
            <Shown isFolded />
          </div>
        </SidePanel>
      )}
    </main>
  );
}
