import type { KeyboardEvent } from "react";
import { counted } from "#common/counted.ts";
import { Icon } from "#kit/icons/icon.tsx";
import { toast } from "#kit/notices/toast.ts";
import { applyRules } from "../inbox/review.ts";
import { find, useBooks } from "../ledger/books.ts";
import { isUncat } from "../ledger/category-lines.ts";
import { db } from "../ledger/collections.ts";
import type { Rule } from "../ledger/records.ts";
import { CatOptions } from "../pickers/category-options.tsx";
import { addRule, type NewRule, NO_RULE } from "./settings-draft.ts";

const OPS = { contains: "contains", starts: "starts with", equals: "equals", regex: "matches regex" } as const;

function applyNow(): void {
  const n = applyRules((txn) => !txn.reviewed || isUncat(txn));
  toast(`Rules changed ${counted(n, "transaction")}`);
}

/** What files new transactions by itself. */
export function Rules({ draft, onChange }: { draft: NewRule; onChange: (rule: NewRule) => void }) {
  const { rules, categories } = useBooks();
  const add = () => {
    if (addRule(draft)) onChange(NO_RULE);
    else toast("Enter text and a category");
  };
  const field = (name: keyof NewRule) => ({
    className: "input",
    value: draft[name],
    onChange: ({ target }: { target: { value: string } }) => onChange({ ...draft, [name]: target.value }),
    // Elsewhere in the dialog this key saves and closes it.
    onKeyDown: (event: KeyboardEvent) => {
      if (event.key !== "Enter") return;
      event.preventDefault();
      add();
    },
  });
  return (
    <>
      <p>Rules file new and imported transactions automatically. They run in order; the first match wins.</p>
      {rules.length ? (
        <ul className="rules">
          {rules.map((rule) => (
            <li key={rule.id}>
              <span>
                {rule.field === "memo" ? "Memo" : "Payee"} {OPS[rule.op]} <b>“{rule.value}”</b>
              </span>
              <span>
                → {find(categories, rule.cat)?.name ?? "—"} {rule.rename && <small>rename to {rule.rename}</small>}
              </span>
              <button
                type="button"
                className="icon-btn"
                aria-label={`Delete the rule for ${rule.value}`}
                onClick={() => db.rules.remove(rule.id)}
              >
                <Icon name="trash" size={18} />
              </button>
            </li>
          ))}
        </ul>
      ) : (
        <p className="soft">No rules yet. Create them from the Inbox.</p>
      )}
      <div className="new-rule">
        <select aria-label="Compared how" {...field("op")}>
          {Object.entries(OPS).map(([op, words]) => (
            <option key={op} value={op satisfies string as Rule["op"]}>
              {words}
            </option>
          ))}
        </select>
        <input aria-label="Payee text" placeholder="Payee text" autoComplete="off" {...field("value")} />
        <select aria-label="Category" {...field("cat")}>
          <CatOptions blank="Category…" />
        </select>
        <input aria-label="Rename to" placeholder="Rename to (optional)" autoComplete="off" {...field("rename")} />
        <button type="button" className="btn" onClick={add}>
          Add
        </button>
      </div>
      <button type="button" className="btn outline" onClick={applyNow}>
        Apply rules to unreviewed transactions
      </button>
    </>
  );
}
