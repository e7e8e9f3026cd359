import type { ReactNode } from "react";
import type { Block, HousePage } from "#content/house-pages/block.ts";
import { SiteFrame } from "../frame/site-frame.tsx";
import type { Address } from "../site/addresses.ts";

interface Props {
  here?: Address;
  /** Over the heading. */
  eyebrow: string;
  title: string;
  children: ReactNode;
}

/** A quiet page of text. */
export const ProsePage = ({ here, eyebrow, title, children }: Props) => (
  <SiteFrame here={here}>
    <article className="house-text">
      <p className="label">{eyebrow}</p>
      <h1 className="title">{title}</h1>
      {children}
    </article>
  </SiteFrame>
);

/** Its first words say what it is about. */
function Led({ text }: { text: string }) {
  const end = /^(\d\. )?[^.:]+[.:](?= )/.exec(text)?.[0] ?? "";
  return (
    <p>
      <b>{end}</b>
      {text.slice(end.length)}
    </p>
  );
}

/** The paragraphs of one of the house's own texts, which both houses show. */
export const LedParagraphs = ({ page }: { page: HousePage }) => (
  <div className="house-card">
    {page.blocks
      .filter(({ t }) => t === "p")
      .map(({ text }) => (
        <Led key={text} text={text} />
      ))}
  </div>
);

const TAGS = { h1: "h2", h2: "h2", h3: "h3", li: "li", p: "p" } as const;

/** All of it, its points in lists. `anchors`: the names that others lead to, by heading. */
export function Blocks({
  blocks,
  anchors = {},
}: {
  blocks: readonly Block[];
  anchors?: Readonly<Record<string, string>>;
}) {
  const drawn: ReactNode[] = [];
  let points: ReactNode[] = [];
  const endList = () => {
    if (points.length) drawn.push(<ul key={drawn.length}>{points}</ul>);
    points = [];
  };
  for (const { t, text } of blocks) {
    const Tag = TAGS[t];
    if (t === "li") points.push(<li key={text}>{text}</li>);
    else {
      endList();
      drawn.push(
        <Tag key={drawn.length} id={anchors[text]}>
          {text}
        </Tag>,
      );
    }
  }
  endList();
  return <>{drawn}</>;
}
