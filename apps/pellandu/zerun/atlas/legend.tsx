import { gradientOf, NO_DATA } from "./colors.ts";
import { type AtlasView, legendOf } from "./view.ts";

/** What the colors mean. */
export function Legend({ view }: { view: AtlasView }) {
  const { ramp, left, middle, right } = legendOf(view);
  return (
    <div className="atlas-legend">
      <i style={{ background: gradientOf(ramp) }} />
      <span>{left}</span>
      <span>{middle}</span>
      <span>{right}</span>
      <i className="none" style={{ background: NO_DATA }} />
      <span className="none">no data</span>
    </div>
  );
}
