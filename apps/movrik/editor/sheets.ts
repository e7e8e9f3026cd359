import type { IconName } from "#kit/icons/table.ts";
import { type Panel, setEditor } from "../work/work.ts";

/** What stands beside the work all the time where there is room. */
export const TABS = ["media", "titles", "effects", "audio"] as const;

/** On a phone each panel rises as a sheet. */
export const SHEETS: Record<Panel, { title: string; icon: IconName }> = {
  media: { title: "Media", icon: "film" },
  titles: { title: "Titles", icon: "text" },
  effects: { title: "Effects", icon: "sparkle" },
  audio: { title: "Audio", icon: "music" },
  clip: { title: "Adjust", icon: "adjust" },
  film: { title: "Project", icon: "gear" },
};

export const openPanel = (panel: Panel | null): void => setEditor({ panel });
