import { rankName } from "#common/members/standing.ts";
import { useMember } from "#common/members/use-member.ts";
import { Room } from "#kit/rooms/room.tsx";
import { HouseLinks } from "../house/house-links.tsx";
import { Standing } from "./standing.tsx";
import { Visitor } from "./visitor.tsx";
import "./me.css";

export function MeRoom() {
  const member = useMember();
  return (
    <Room
      title="Me"
      sub={member && `${rankName(member.rank)} · Tier ${member.rank}${member.brother ? " · Bredren" : ""}`}
    >
      <div className="me">
        {member ? <Standing member={member} /> : <Visitor />}
        <HouseLinks />
      </div>
    </Room>
  );
}
