import { go } from "../frame/places.ts";
import { type Guide, NO_COLOR } from "../study/records.ts";
import "./spine.css";

/** Between two boards. */
const HIGHEST = 200;

/** A guide as it stands on a shelf: the longer its text the higher, the more cards the wider. */
export function Spine({ guide, color = NO_COLOR }: { guide: Guide; color?: string }) {
  const { id, title, words, items } = guide;
  const height = 150 + Math.min(50, words / 60);
  return (
    <button
      type="button"
      className="spine"
      title={items ? `${title} — ${items} study items` : title}
      style={{
        height,
        marginTop: HIGHEST - height,
        width: 44 + Math.min(22, items / 3),
        backgroundColor: `color-mix(in srgb, ${color} 80%, black)`,
      }}
      onClick={() => go("guide", { id })}
    >
      <span>{title}</span>
      <small>{items}</small>
    </button>
  );
}
