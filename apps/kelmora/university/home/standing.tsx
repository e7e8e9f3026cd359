import { type LearnerRecord, sealedIn } from "#common/members/learner.ts";
import { go } from "../../frame/places.ts";
import { Chip } from "../../parts/chip.tsx";
import { levelFor } from "../engine/progress.ts";
import { streakNow } from "../engine/rewards.ts";
import { Meter } from "../parts/meter.tsx";

/** The learner's level on one card, which opens their passport. */
export function Standing({ record, isVisitor }: { record: LearnerRecord | null; isVisitor: boolean }) {
  const xp = record?.xp ?? 0;
  const { name, next, percent } = levelFor(xp);
  const ahead = next ? `${next.at - xp} XP to ${next.name}` : "The crest of the levels";
  return (
    <button type="button" className="learn-standing gilt" onClick={() => go("passport")}>
      <span>
        <b>{name}</b>
        <Chip tone="gold">Passport</Chip>
      </span>
      <span className="soft">
        {xp} XP · {sealedIn(record).length} sealed · {streakNow(record?.streak)}-day streak
      </span>
      <Meter percent={percent} />
      <small>
        {ahead}
        {isVisitor && " · sign in so seals reach your house record"}
      </small>
    </button>
  );
}
