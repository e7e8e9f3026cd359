// Before anything that looks for a browser.
import "../first-views/stand-ins.ts";

export { drawSite as drawn } from "../../apps/pellandu/site/pages.tsx";
