import { Icon } from "#kit/icons/icon.tsx";
import { metaOf, useAtlas, viewOf } from "./atlas.ts";
import { Legend } from "./legend.tsx";
import { Years } from "./years.tsx";

/** By what the countries are colored and of when, always in view under the map. */
export function AtlasStrip({ onMore }: { onMore: () => void }) {
  const atlas = useAtlas();
  const meta = metaOf(atlas, "history");
  const view = viewOf(atlas, "history");
  if (!meta) return <div className="earth-strip atlas-strip">{atlas.error && <p>{atlas.error}</p>}</div>;
  const years = meta.first === meta.last ? meta.first : `${meta.first}–${meta.last}`;
  return (
    <div className="earth-strip atlas-strip">
      <button type="button" className="atlas-lens" onClick={onMore}>
        <b>{meta.label}</b>
        <small>{meta.static ? `${years} · ${meta.source}` : meta.source}</small>
        <Icon name="chevron" size={18} />
      </button>
      {view ? <Legend view={view} /> : <small className="atlas-note">{atlas.error}</small>}
      {!meta.static && <Years earth="history" />}
    </div>
  );
}
