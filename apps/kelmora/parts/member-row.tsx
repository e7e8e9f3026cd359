import type { MemberHit } from "#common/members/details.ts";
import { rankName } from "#common/members/standing.ts";
import { Avatar } from "./avatar.tsx";
import { Row } from "./row.tsx";

/** Somebody who was found. */
export const MemberRow = ({ handle, name, rank, onClick }: MemberHit & { onClick: () => void }) => (
  <Row
    left={<Avatar name={name || handle} />}
    title={name || handle}
    sub={`@${handle} · ${rankName(rank)}`}
    onClick={onClick}
  />
);
