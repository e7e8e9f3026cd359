// Keeps the application's entry available without a network, where the site stands on a server. Only pages in this
// folder are its own: the other applications of this origin never pass here.

/** No list of ours knows what such a worker has. The build puts `BUILD` before it: its own name, and what the entry needs. */
const worker = /** @type {any} */ (self);
const PREFIX = "zerun-app-";
const CACHE = PREFIX + worker.BUILD.name;
const FILE = /\.(png|jpe?g|svg|css|js|woff2|webmanifest)$/;

worker.addEventListener("install", (/** @type {any} */ event) => {
  const filled = caches.open(CACHE).then((cache) => cache.addAll(worker.BUILD.needs));
  event.waitUntil(filled.then(() => worker.skipWaiting()));
});

worker.addEventListener("activate", (/** @type {any} */ event) => {
  const isOld = (/** @type {string} */ name) => name.startsWith(PREFIX) && name !== CACHE;
  const cleared = caches.keys().then((names) => Promise.all(names.filter(isOld).map((name) => caches.delete(name))));
  event.waitUntil(cleared.then(() => worker.clients.claim()));
});

/** @param {Request} request */
async function fetched(request) {
  const response = await fetch(request);
  // An error that is kept would break the page for good.
  if (response.ok) {
    const copy = response.clone();
    // On a full phone the page still gets its answer.
    caches
      .open(CACHE)
      .then((cache) => cache.put(request, copy))
      .catch(() => {});
  }
  return response;
}

/** @param {Request | string} request */
const kept = (request) => caches.match(request, { cacheName: CACHE });

worker.addEventListener("fetch", (/** @type {any} */ event) => {
  const { request } = event;
  const { origin, pathname } = new URL(request.url);
  if (request.method !== "GET" || origin !== location.origin || pathname.includes("/api/")) return;
  event.respondWith(
    FILE.test(pathname)
      ? kept(request).then((found) => found ?? fetched(request))
      : fetched(request).catch(async () => (await kept(request)) ?? (await kept("./index.html")) ?? Response.error()),
  );
});
