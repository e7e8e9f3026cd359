import { kept } from "../kept/kept.ts";
import { askWorker } from "./worker.ts";

/** Live or Dark is said in one page and holds in all: each tells its own worker. */
export async function followNetwork() {
  await kept.open();
  let told = "dark";
  const tell = () => {
    const { network } = kept.now().settings;
    if (network === told) return;
    told = network;
    void askWorker(JSON.stringify({ suite: "zerun", cmd: "settings.set", args: { network } }));
  };
  tell();
  kept.use.subscribe(tell);
  // Live said once more asks at once for what could not be reached.
  addEventListener("online", () => {
    told = "dark";
    tell();
  });
}
