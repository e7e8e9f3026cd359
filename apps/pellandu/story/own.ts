import { OWN_STORIES, type OwnStories } from "#common/paper/own-stories.ts";
import { createRecords } from "#kit/records/records.ts";

/** Stories that people have written for themselves, on this phone. */
export const ownStories = createRecords<OwnStories>(OWN_STORIES);
