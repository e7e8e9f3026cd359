/** Where the site stands on a server, its entry can be kept for later; on a phone the package holds it anyway. */
export function keepEntry(): void {
  const isServed = location.protocol === "https:" && !("Capacitor" in window);
  if (!isServed || !("serviceWorker" in navigator)) return;
  const keep = () => void navigator.serviceWorker.register("worker.js").catch(() => {});
  if (document.readyState === "complete") keep();
  else addEventListener("load", keep, { once: true });
  document.querySelector<HTMLElement>(".add")!.hidden = false;
}
