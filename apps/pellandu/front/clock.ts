// The newsroom's time, while somebody sees it.
const place = document.querySelector<HTMLElement>(".news-clock")!;
const format = new Intl.DateTimeFormat("en-US", {
  timeZone: "America/New_York",
  weekday: "short",
  month: "short",
  day: "numeric",
  hour: "2-digit",
  minute: "2-digit",
  second: "2-digit",
  hourCycle: "h23",
});
const tick = () => {
  place.textContent = `${format.format(new Date())} ET`;
};

let timer: ReturnType<typeof setInterval> | undefined;
new IntersectionObserver(([entry]) => {
  clearInterval(timer);
  if (!entry!.isIntersecting) return;
  tick();
  timer = setInterval(tick, 1000);
}).observe(place);
