import { create } from "zustand";
import type { Player } from "../playing/player.ts";

/** What the tools ask of the time line. */
interface Lanes {
  fit(): void;
  fitAgain(): void;
  setZoom(pps: number): void;
}

interface Stage {
  player: Player | null;
  timeline: Lanes | null;
}
/** What plays and draws the open film, once its elements are there. */
export const useStage = create<Stage>()(() => ({ player: null, timeline: null }));
export const setStage = useStage.setState;
export const playerNow = (): Player | null => useStage.getState().player;
export const timelineNow = (): Lanes | null => useStage.getState().timeline;
