import { startWorker } from "./worker.ts";

// The core begins beside the page's own code: on a slow phone that takes seconds.
if (
  document.querySelector<HTMLMetaElement>('meta[name="zerun-core"]')?.content === "web" &&
  !/[?&]dev=/.test(location.search)
)
  startWorker();
