import { mkdtempSync, rmSync } from "node:fs";
import type { AddressInfo } from "node:net";
import { tmpdir } from "node:os";
import { type BrowserContext, chromium } from "playwright";
import { servePages } from "../phone/server.mjs";
import { findChromium, QUIET } from "../tools/chromium.mjs";

/**
 * The whole browser with its profile on disk, to be killed without a word and started again. A page that crashes alone
 * keeps its local storage, and shows nothing.
 */
export async function killableBrowser(page: string) {
  const server = await servePages({ root: process.env.DIST ?? "dist", port: 0 });
  const profile = mkdtempSync(`${tmpdir()}/killed-`);
  return {
    address: `http://localhost:${(server.address() as AddressInfo).port}/${page}`,
    start: (phone: { viewport?: { width: number; height: number }; hasTouch?: boolean } = {}) =>
      chromium.launchPersistentContext(profile, {
        ...phone,
        executablePath: findChromium(),
        args: [...QUIET, "--remote-debugging-port=0"],
      }),
    async kill(context: BrowserContext) {
      const session = await context.browser()!.newBrowserCDPSession();
      const { processInfo } = await session.send("SystemInfo.getProcessInfo");
      const gone = new Promise((closed) => context.once("close", closed));
      process.kill(processInfo.find(({ type }) => type === "browser")!.id, "SIGKILL");
      await gone;
    },
    async close(context: BrowserContext) {
      await context.close();
      server.close();
      rmSync(profile, { recursive: true, force: true });
    },
  };
}
