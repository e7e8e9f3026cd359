import { Door } from "../site/door.tsx";

/** What members have written last. It stays away where the desk doesn't answer. */
export const FromTheDesk = ({ most }: { most: number }) => (
  <section className="from-desk" data-live="desk/fill-latest.ts" data-most={most} hidden>
    <h2>From the members’ desk</h2>
    <ul />
    <Door to="desk.html" className="btn outline">
      Write for the paper →
    </Door>
  </section>
);
