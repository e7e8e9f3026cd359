import { openNow } from "../state.ts";

/**
 * For a slider whose layer follows the finger: one movement of it is one step back; back where it began, it is none. The
 * change event would not do: a slider that returns to its start sends none.
 */
export function oneMovement(label: string) {
  const open = openNow();
  const end = () => open.finish(label);
  // The panel was to be scrolled: a slider takes the value under the finger before anybody knows where it goes.
  return { onPointerUp: end, onPointerCancel: () => open.cancel(), onKeyUp: end, onBlur: end };
}
