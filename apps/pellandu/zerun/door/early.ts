import { isWeb, startWorker } from "./worker.ts";

// The core begins beside the page's own code: on a slow phone that takes seconds.
if (isWeb) startWorker();
