import { useLearner } from "#common/members/use-member.ts";
import { OPPORTUNITIES } from "#content/courses/opportunities.ts";
import { Icon } from "#kit/icons/icon.tsx";
import { toast } from "#kit/notices/toast.ts";
import { Room } from "#kit/rooms/room.tsx";
import { Chip } from "../../parts/chip.tsx";
import { learn } from "../engine/deeds.ts";
import { entryOf } from "../engine/progress.ts";
import { toggleInterest } from "../engine/rewards.ts";
import "./roads.css";

export function OpportunitiesRoom() {
  const record = useLearner();
  const marked = record?.opportunities ?? [];
  const toggle = (id: string) => {
    if (learn((record) => toggleInterest(record, id)))
      toast(marked.includes(id) ? "Withdrawn." : "Interest kept on your record.", 4000);
  };
  return (
    <Room title="Opportunity Board">
      <div className="roads">
        <p className="soft">
          Real roles, research requests, tutoring and projects — eligibility verified against your record, never your
          age.
        </p>
        <p className="soft">
          “I am interested” keeps one on your record. It is not an application, and nobody is told.
        </p>
        <div className="roads-list">
          {OPPORTUNITIES.map(({ id, kind, title, desc, reqs }) => {
            const isMarked = marked.includes(id);
            return (
              <article key={id} className="card">
                <p className="label">{kind}</p>
                <h2>{title}</h2>
                <p>{desc}</p>
                <div className="chips">
                  {reqs.map(({ course, label }) =>
                    course && entryOf(record, course).sealed ? (
                      <Chip key={label} tone="good">
                        <Icon name="check" size={14} /> {label}
                      </Chip>
                    ) : (
                      <Chip key={label}>{label}</Chip>
                    ),
                  )}
                </div>
                <button
                  type="button"
                  className={isMarked ? "btn quiet" : "btn outline"}
                  aria-pressed={isMarked}
                  onClick={() => toggle(id)}
                >
                  {isMarked ? "Interested ✓" : "I am interested"}
                </button>
              </article>
            );
          })}
        </div>
      </div>
    </Room>
  );
}
