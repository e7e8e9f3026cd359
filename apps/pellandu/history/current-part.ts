// Marks the section that is being read in the row of doors above it.
const doors = [...document.querySelectorAll<HTMLAnchorElement>('[data-live="history/current-part.ts"] a')];
const partOf = ({ hash }: HTMLAnchorElement) => document.getElementById(hash.slice(1));

new IntersectionObserver(
  () => {
    const here = doors.findLast(
      (door) => (partOf(door)?.getBoundingClientRect().top ?? Number.POSITIVE_INFINITY) < 160,
    );
    for (const door of doors) door.toggleAttribute("aria-current", door === here);
    here?.scrollIntoView({ block: "nearest", inline: "center" });
  },
  { threshold: Array.from({ length: 21 }, (_, at) => at / 20) },
);
