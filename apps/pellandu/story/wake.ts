import { enliven } from "#common/paper/blocks.ts";
import { followMarks } from "#common/paper/source-marks.ts";
import { onBack } from "#kit/host/ways-back.ts";

const story = document.querySelector('[data-live="story/wake.ts"]')!;
const body = story.querySelector(".story-body")!;
enliven(body);
followMarks(body, { sources: story, onBack });
