import type { CSSProperties, ReactNode } from "react";
import type { PaperStory } from "#content/stories/publish.ts";
import { SECTIONS, type SectionId } from "#content/stories/sections.ts";
import { storyHref } from "./address.ts";

/** What wears a section's color. */
export const colored = (section: SectionId) => ({ "--section": SECTIONS[section].accent }) as CSSProperties;

export const PICTURE = { width: 960, height: 540 } as const;

interface Frame {
  href?: string;
  section: SectionId;
  /** The whole row, where there is room for it. */
  isWide?: boolean;
  className?: string;
  picture: ReactNode;
  children: ReactNode;
  [data: `data-${string}`]: string | undefined;
}

/** A story among others. */
export const CardFrame = ({ section, isWide, className = "", picture, children, ...rest }: Frame) => (
  <a className={`story-card ${isWide ? "wide" : ""} ${className}`} style={colored(section)} {...rest}>
    {picture}
    <span className="story-words">{children}</span>
  </a>
);

type Shown = Omit<PaperStory, "body">;

interface Props {
  story: Shown;
  isWide?: boolean;
  [data: `data-${string}`]: string | undefined;
}

export function StoryCard({ story, ...rest }: Props) {
  const { section, image } = story;
  const { name, label } = SECTIONS[section];
  return (
    <CardFrame
      href={storyHref(story.slug)}
      section={section}
      picture={
        image ? <img src={image} alt="" loading="lazy" {...PICTURE} /> : <span className="no-picture">{name}</span>
      }
      {...rest}
    >
      <span className="label">
        {label} · {story.desk}
      </span>
      <b>{story.title}</b>
      <span className="dek">{story.dek}</span>
      <small>
        {story.kind} · {story.minutes} min read
      </small>
    </CardFrame>
  );
}
