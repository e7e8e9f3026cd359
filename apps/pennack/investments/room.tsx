import { counted } from "#common/counted.ts";
import { today } from "#common/days/days.ts";
import { Icon } from "#kit/icons/icon.tsx";
import { toast } from "#kit/notices/toast.ts";
import { Empty, Figure } from "#kit/parts/panel.tsx";
import { Room } from "#kit/rooms/room.tsx";
import { editAccount } from "../accounts/edit-account.tsx";
import { aType } from "../ledger/account-types.ts";
import { ASSET_CLASSES } from "../ledger/asset-classes.ts";
import { useBooks } from "../ledger/books.ts";
import { money, pct, whole } from "../money/money.ts";
import { Answer } from "../parts/answer.tsx";
import { type Allocation, allocation } from "./allocation.ts";
import { editHolding } from "./edit-holding.tsx";
import { editTargets } from "./edit-targets.tsx";
import { HeldIn } from "./held-in.tsx";
import { Mix, Rebalance } from "./mix.tsx";
import "./investments.css";

/** What is held, how it is spread, and how far that is from the mix somebody wants. */
export default function InvestmentsRoom() {
  const all = useBooks((books) => books.accounts);
  const holdings = useBooks((books) => books.holdings);
  const mix = useBooks(allocation);
  const accounts = all.filter((account) => !account.closed && aType(account).invest);
  const add = () => {
    if (accounts[0]) void editHolding(null, accounts[0].id);
    else toast("Add an investment account first");
  };
  return (
    <Room
      title="Investments"
      sub="Holdings, mix and drift"
      className="investments"
      actions={
        <>
          <button type="button" className="btn outline" onClick={() => void editTargets()}>
            <Icon name="target" size={18} />
            Target mix
          </button>
          <button type="button" className="btn primary" onClick={add}>
            <Icon name="plus" size={18} />
            Holding
          </button>
        </>
      }
    >
      {accounts.length ? (
        <>
          <Worth
            mix={mix}
            counts={`${counted(holdings.length, "holding")} in ${counted(accounts.length, "account")}`}
          />
          <div className="mix-pair">
            <Mix mix={mix} />
            <Rebalance mix={mix} />
          </div>
          {accounts.map((account) => (
            <HeldIn
              key={account.id}
              account={account}
              holdings={holdings.filter((each) => each.accountId === account.id)}
            />
          ))}
        </>
      ) : (
        <NoAccount />
      )}
    </Room>
  );
}

function Worth({ mix, counts }: { mix: Allocation; counts: string }) {
  const { rows, total, cost, gain, unsorted } = mix;
  const far = rows.reduce((most, row) => (Math.abs(row.drift) > Math.abs(most.drift) ? row : most));
  const way = far.drift > 0 ? "over" : "under";
  return (
    <Answer
      label="Market value"
      value={whole(total)}
      figures={
        <>
          <Figure label="Cost basis" value={cost ? whole(cost) : "—"} sub={cost ? "what you paid" : "not entered"} />
          <Figure
            label="Unrealized gain"
            value={
              cost ? <span className={gain < 0 ? "down" : "up"}>{money(gain, { whole: true, plus: true })}</span> : "—"
            }
            sub={cost !== 0 && pct(gain / cost, 1)}
          />
          {total > unsorted && (
            <Figure
              label="Largest drift"
              value={pct(Math.abs(far.drift), 1)}
              sub={`${ASSET_CLASSES[far.cls]} ${way} target`}
            />
          )}
        </>
      }
    >
      {counts}
    </Answer>
  );
}

const NoAccount = () => (
  <Empty
    icon="trend"
    title="No investment accounts"
    action={
      <button
        type="button"
        className="btn primary"
        onClick={() =>
          void editAccount({ name: "Brokerage", type: "investment", openingDate: today(), entity: "personal" })
        }
      >
        <Icon name="plus" size={18} />
        Add an account
      </button>
    }
  >
    Add a brokerage or retirement account, then record what it holds.
  </Empty>
);
