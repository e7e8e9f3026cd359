import type { Member } from "#common/members/member.ts";
import { rankName } from "#common/members/standing.ts";
import { Door } from "../site/door.tsx";
import { signOut } from "./sign-out.ts";

/** Whoever is signed in has nothing to fill in here. */
export const Here = ({ member }: { member: Member }) => (
  <section className="join-card">
    <p className="label">On the record</p>
    <h2>{member.name}</h2>
    <p className="soft">
      You are signed in as @{member.handle}, {rankName(member.rank)}. Each page of the house knows you, and so does
      Kelmora.
    </p>
    <div className="row">
      <Door className="btn primary" to="dashboard.html">
        Your record
      </Door>
      <Door className="btn outline" to="university.html">
        Go on to the Lorvane
      </Door>
      <button type="button" className="btn quiet" onClick={() => void signOut(member)}>
        Sign out
      </button>
    </div>
  </section>
);
