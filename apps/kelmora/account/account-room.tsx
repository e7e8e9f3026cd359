import type { Member } from "#common/members/member.ts";
import { isEnded } from "#common/members/server.ts";
import { accountApi, leave } from "#common/members/shared-record.ts";
import { rankName } from "#common/members/standing.ts";
import { ownRecord, SYNC_FILE, syncPackage } from "#common/members/sync-package.ts";
import { useMember, useOnline } from "#common/members/use-member.ts";
import { saveJson } from "#kit/files/save-json.ts";
import { shareLink } from "#kit/files/share.ts";
import { sureToLeave } from "#kit/members/sure-to-leave.ts";
import { refuse } from "#kit/notices/refuse.ts";
import { toast } from "#kit/notices/toast.ts";
import { Room } from "#kit/rooms/room.tsx";
import { go, places } from "../frame/places.ts";
import { Row, Rows, Section } from "../parts/row.tsx";
import { SignInFirst } from "../parts/sign-in-first.tsx";
import { ChangePassphrase, CloseAccount } from "./server-account.tsx";
import "./account.css";

/** A refusal is no record: whoever closes their account afterwards would have nothing. */
async function downloadRecord(member: Member) {
  const reply = member.server ? await accountApi.exportRecord() : undefined;
  if (reply && isEnded(reply)) return; // and told already
  if (reply && !reply.offline && (reply.ok === false || reply.err)) {
    toast(reply.err || "The record did not answer.", 5000);
    return;
  }
  const isHere = !reply || reply.offline;
  if (reply?.offline) toast("The shared record is not reachable. This is the copy on this phone.", 5000);
  await saveJson(`kelmora-record-${member.handle}.json`, isHere ? ownRecord(member) : reply);
}

const shareProfile = ({ name, handle, rank }: Member) =>
  shareLink({ title: name, text: `${name} (@${handle}) — ${rankName(rank)} on Kelmora` });

export default function AccountRoom() {
  const member = useMember();
  if (!member) return <SignInFirst room="Account" />;
  return (
    <Room title="Account & record">
      <div className="account">
        <Section label="Your record">
          <Rows>
            <Row
              icon="download"
              title="Download your record"
              sub={
                member.server
                  ? "Everything the shared record holds about you"
                  : "This phone’s ledger and learner record"
              }
              onClick={() => void downloadRecord(member)}
            />
            <Row
              icon="archive"
              title="Seal the sync package"
              sub="Web → app, one way · for The Call"
              onClick={() => void saveJson(SYNC_FILE, syncPackage())}
            />
            <Row icon="export" title="Share my profile" onClick={() => void shareProfile(member)} />
          </Rows>
        </Section>
        {member.server ? (
          <>
            <ChangePassphrase />
            <CloseAccount />
          </>
        ) : (
          <PhoneRecord />
        )}
      </div>
    </Room>
  );
}

function PhoneRecord() {
  const isOnline = useOnline();
  return (
    <Section label="This phone’s record">
      <p className="account-note">
        This record lives on this phone. When the shared record is reachable, register there to carry your place across
        Kelmora and The Osmera Pellandu.
      </p>
      <div className="account-buttons">
        {isOnline && (
          <button type="button" className="btn outline" onClick={() => go("auth", { mode: "register" })}>
            Register there
          </button>
        )}
        <button type="button" className="btn danger" onClick={() => void signOut()}>
          Sign out
        </button>
      </div>
    </Section>
  );
}

async function signOut() {
  if (!(await sureToLeave())) return;
  try {
    leave();
    toast("Signed out on this phone.", 4000);
    places.enter("me");
  } catch (error) {
    refuse(error);
  }
}
