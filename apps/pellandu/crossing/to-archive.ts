// Leads on with the collection that it was given. It doesn't join the way back.
import "#kit/look/look.css";
import "./lead-on.css";

const collection = new URLSearchParams(location.search).get("collection");
const query = collection ? `?collection=${encodeURIComponent(collection)}` : "";
const hash = location.hash.includes("repo-main") ? "" : location.hash;
location.replace(document.querySelector<HTMLElement>("[data-to]")!.dataset.to + query + hash);
