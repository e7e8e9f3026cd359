import { COINS, type Wallet } from "#common/members/standing.ts";
import { COIN_INFO } from "#content/world/site-texts.ts";

/** What somebody has of each coin, in a line. */
export const CoinChips = ({ coins }: { coins: Wallet }) => (
  <p className="coin-chips">
    {COINS.map((coin) => (
      <span key={coin} title={COIN_INFO[coin]}>
        <b>${coin}</b> {coins[coin] ?? 0}
      </span>
    ))}
  </p>
);
