import { Activity, lazy, Suspense, useEffect } from "react";
import { importList } from "./home/changes.tsx";
import { Home } from "./home/home.tsx";
import { useEditor } from "./work/work.ts";

const Editor = lazy(async () => ({ default: (await import("./editor/editor.tsx")).Editor }));

/** Everything that was made, and over it the film that is open. */
export function Movrik() {
  const id = useEditor(({ film }) => film?.id);
  useEffect(() => {
    // The first film opens at once.
    const resting = requestIdleCallback(() => void import("./editor/editor.tsx"), { timeout: 3000 });
    return () => cancelIdleCallback(resting);
  }, []);
  return (
    <>
      {/* Always there: files that the shell hands over are dropped here, whatever is open. */}
      {/* biome-ignore lint/a11y/noStaticElementInteractions: files come by mouse, by the picker and from the shell */}
      <div
        id="shell"
        hidden={id !== undefined}
        onDragOver={(event) => {
          if (!event.dataTransfer.types.includes("Files")) return;
          event.preventDefault();
          event.currentTarget.dataset.over = "";
        }}
        onDragLeave={({ currentTarget, relatedTarget }) => {
          if (!currentTarget.contains(relatedTarget as Node | null)) delete currentTarget.dataset.over;
        }}
        onDrop={(event) => {
          event.preventDefault();
          delete event.currentTarget.dataset.over;
          void importList([...event.dataTransfer.files]);
        }}
      >
        {/* It is found again as it was left. */}
        <Activity mode={id ? "hidden" : "visible"}>
          <Home />
        </Activity>
      </div>
      {id && (
        <Suspense>
          <Editor key={id} />
        </Suspense>
      )}
    </>
  );
}
