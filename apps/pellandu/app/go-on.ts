// A plain script right after its place, so that the doors below never move.
import { lastPage } from "../site/last-page.ts";

const place = document.querySelector<HTMLElement>(".go-on")!;
const last = lastPage.read();
const frame = window.frameElement as HTMLElement | null;

// Whoever has come here from another page knows the way.
if (last?.title && !frame?.trail?.length) {
  const link = document.createElement("a");
  link.href = last.path;
  link.textContent = `Go on where you were: ${last.title} →`;
  link.addEventListener("click", () => {
    // As if Back led there: to the same line.
    if (frame) frame.trail = [location, link].map(({ href }, at) => ({ address: href, read: at && last.read }));
  });
  place.append(link);
  place.hidden = false;
}
