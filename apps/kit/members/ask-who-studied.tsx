import { counted } from "#common/counted.ts";
import { sealedIn } from "#common/members/learner.ts";
import { claim, unclaimed } from "#common/members/shared-record.ts";
import { modal } from "#kit/notices/dialog.tsx";
import { refuse } from "#kit/notices/refuse.ts";

/** Somebody has studied here without signing in. Two people may share a phone: only they know who it was. */
export async function askWhoStudied(): Promise<void> {
  const record = unclaimed();
  if (!record) return;
  const lessons = Object.values(record.courses).reduce((all, { studied }) => all + Object.keys(studied).length, 0);
  const take = () => {
    try {
      claim();
      return true;
    } catch (error) {
      return refuse(error);
    }
  };
  await modal(
    "Was that you?",
    <p>
      Somebody has studied on this phone without signing in: {counted(lessons, "lesson")},{" "}
      {counted(sealedIn(record).length, "sealed course")}, {record.xp} XP. If it was you, it belongs on your record.
    </p>,
    [{ label: "Somebody else" }, { label: "It was me", primary: true, action: take }],
  ).closed;
}
