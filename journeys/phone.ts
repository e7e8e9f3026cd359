import { readFileSync } from "node:fs";
import type { AddressInfo } from "node:net";
import { type BrowserContext, chromium, type Frame, type Locator, type Page } from "playwright";
import { firstPage } from "#common/applications/pages.ts";
import { servePages } from "../phone/server.mjs";
import { findChromium, QUIET } from "../tools/chromium.mjs";

/** What `vite build` wrote, here or elsewhere. */
const DIST = process.env.DIST ?? "dist";

/** For what never comes: a busy machine takes its time. */
const PATIENCE = 120_000;

interface Wanted {
  /** Stand-in applications by id: each the body of a page and its script, served to this journey only. */
  apps?: Record<string, { body?: string; script?: string }>;
  viewport?: { width: number; height: number };
  /** How much the phone enlarges all text, as its owner has set it: 1.3 is Android's "largest". */
  letters?: number;
  /** The shell's address after the host: "?app=pennack". */
  at?: string;
  /** Somebody speaks into the microphone: a beep each second. */
  hasVoice?: boolean;
}

/** The built system on an emulated phone, switched on. Close it in the end; `failures` holds what went wrong unseen. */
export async function startPhone({
  apps = {},
  viewport = { width: 412, height: 915 },
  letters = 1,
  at = "",
  hasVoice = false,
}: Wanted = {}) {
  const server = await servePages({ root: DIST, port: 0, extra: standIns(apps) });
  const browser = await chromium.launch({
    executablePath: findChromium(),
    args: [...QUIET, ENLARGES, ...(hasVoice ? VOICE : [])],
  });
  const hasTouch = viewport.width < 820;
  const context = await browser.newContext({ viewport, hasTouch, isMobile: letters !== 1, acceptDownloads: true });
  context.setDefaultTimeout(PATIENCE);
  if (letters !== 1) await enlarge(context, letters);
  const page = await context.newPage();
  const failures: string[] = [];
  page.on("pageerror", (error) => failures.push(error.message));
  page.on("console", (line) => {
    if (line.type() === "error" && line.text().includes("Content Security Policy")) failures.push(line.text());
  });
  const address = `http://localhost:${(server.address() as AddressInfo).port}/`;
  await page.goto(address + at);
  // The shell is drawn a tenth of a second before the phone's buttons reach it, too soon for any thumb.
  if (!at || at.startsWith("?")) await page.waitForFunction(() => window.phone.hasBack);
  return {
    page,
    context,
    address,
    failures,
    async close() {
      await browser.close();
      server.close();
    },
  };
}

const VOICE = ["--use-fake-device-for-media-stream", "--use-fake-ui-for-media-stream"];

/** Only a page that a browser takes for a phone's has its text enlarged. */
const ENLARGES = "--enable-blink-features=TextSizeAdjustImprovements";

function enlarge(context: BrowserContext, letters: number) {
  const sheet = `<style>html{text-size-adjust:${letters * 100}%!important}</style>`;
  return context.route(/(\/|\.html)(\?.*)?$/, async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, body: (await response.text()).replace("</head>", `${sheet}</head>`) });
  });
}

/** The page of a running application, once it has loaded. */
export async function appFrame(page: Page, id: string): Promise<Frame> {
  const element = await page.waitForSelector(`[data-host-app="${id}"] iframe`, { state: "attached" });
  const frame = await element.contentFrame();
  if (!frame) throw new Error(`${id} has no page`);
  // Not its load state alone: a frame begins with an empty page, which is loaded.
  await frame.waitForURL(/\/tavrin-apps\//);
  return frame;
}

/** The process that draws the page ends, with all its frames: no event, no last turn. */
export async function kill(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page);
  const gone = page.waitForEvent("crash");
  // Nobody is left to answer.
  session.send("Page.crash").catch(() => {});
  await gone;
  await page.close();
}

/** Until it has the caret, what is typed goes elsewhere. */
export async function hasCaret(field: Locator) {
  const element = (await field.elementHandle())!;
  await (await element.ownerFrame())!.waitForFunction((field) => field.contains(document.activeElement), element);
}

/**
 * A second as it is on this machine: the page's own clock has gone on by as much, and what the database had been asked
 * by then is done. On a busy one that takes longer, and nobody has promised more.
 */
export const aSecond = (page: Page) =>
  page.evaluate(async () => {
    await new Promise((passed) => setTimeout(passed, 1000));
    await new Promise((opened) => {
      const request = indexedDB.open("a-second", 1);
      request.onupgradeneeded = () => request.result.createObjectStore("kv");
      request.onsuccess = () => {
        const { result } = request;
        const writing = result.transaction("kv", "readwrite");
        writing.objectStore("kv").put(1, "now");
        writing.oncomplete = () => {
          result.close();
          opened(undefined);
        };
      };
    });
  });

function standIns(apps: NonNullable<Wanted["apps"]>): Record<string, string> {
  const own = Object.entries(apps).map(([id, page]) => ({ ...page, place: `${id}/${firstPage(id)}` }));
  if (!own.length) return {};
  const shell = readFileSync(`${DIST}/index.html`, "utf8").replace(
    /(<meta name="tavrin-pages" content=")([^"]*)/,
    (_tag, start: string, there: string) => start + [there, ...own.map(({ place }) => place)].join(" "),
  );
  const pages = own.flatMap(({ place, body = "", script = "" }) => [
    [
      `/tavrin-apps/${place}`,
      `<!doctype html><html><head><title>${place}</title></head><body>${body}<script src="stand-in.js"></script></body></html>`,
    ],
    [`/tavrin-apps/${place.replace("index.html", "stand-in.js")}`, script],
  ]);
  return { "/index.html": shell, ...Object.fromEntries(pages) };
}
