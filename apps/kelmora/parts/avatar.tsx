import { initials } from "#common/members/initials.ts";
import "./avatar.css";

/** For a person without a picture. */
export const Avatar = ({ name, large = false }: { name: string; large?: boolean }) => (
  <span className={large ? "face large" : "face"} aria-hidden="true">
    {initials(name)}
  </span>
);
