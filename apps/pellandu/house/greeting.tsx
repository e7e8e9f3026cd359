import { useMember } from "#common/members/use-member.ts";
import { living } from "../site/living.tsx";

/** The door knows who stands before it, and opens for nobody on the web. */
export const Greeting = living("house/greeting.tsx", () => {
  const member = useMember();
  const entry = (
    <>
      the fraternity layer opens only for Bredren. Entry runs through <b>The Call</b>: sponsorship, the two-seal entry
      assessment, and Path Warden approval.
    </>
  );
  return member ? (
    <p>
      Peace, <b>{member.name}</b>. Your web record is sealed and climbing — but {entry}
    </p>
  ) : (
    <p>Peace, reader. Your web record may be sealed and climbing — but {entry}</p>
  );
});
