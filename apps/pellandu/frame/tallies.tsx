import type { ReactNode } from "react";

/** What is there, in large figures. */
export const Tallies = ({ of }: { of: readonly (readonly [figure: ReactNode, name: string])[] }) => (
  <dl className="tallies">
    {of.map(([figure, name]) => (
      <div key={name}>
        <dt>{name}</dt>
        <dd>{figure}</dd>
      </div>
    ))}
  </dl>
);
