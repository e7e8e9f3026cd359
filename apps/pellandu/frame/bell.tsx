import * as v from "valibot";
import { onRecords, readRecords } from "#common/members/records.ts";
import { activityApi } from "#common/members/shared-record.ts";
import { ago } from "#kit/notices/ago.ts";
import { modal } from "#kit/notices/dialog.tsx";
import { familyAddress } from "./family-address.ts";
import { HOUSES } from "./houses.ts";

const Line = v.object({
  house: v.optional(v.nullable(v.string()), ""),
  site: v.optional(v.nullable(v.string()), ""),
  page: v.optional(v.nullable(v.string()), ""),
  text: v.string(),
  at: v.optional(v.nullable(v.string()), ""),
  read: v.optional(v.unknown()),
});
type Line = v.InferOutput<typeof Line>;

const RINGING: Readonly<Record<string, { name: string; color: string }>> = {
  ...HOUSES,
  game: { name: "The game", color: "#f0d878" },
};

const timeOf = (at: string | null) => {
  const time = Date.parse(at ?? "");
  return Number.isNaN(time) ? "" : ` · ${ago(time)}`;
};

const Lines = ({ lines }: { lines: readonly Line[] }) => (
  <div className="bell-lines">
    <a href={familyAddress("kelmora", "member.html")}>Your profile →</a>
    {lines.map(({ house, site, page, text, at, read }, place) => {
      const { name, color } = (house && Object.hasOwn(RINGING, house) && RINGING[house]) || HOUSES.kelmora;
      const told = (
        <>
          <small>
            <i style={{ background: color }} /> {name}
            {timeOf(at)}
            {!read && " · new"}
          </small>
          {text}
        </>
      );
      // The server’s order never changes while it is shown.
      const key = `${place} ${at}`;
      return page ? (
        <a key={key} href={familyAddress(site ?? "", page)}>
          {told}
        </a>
      ) : (
        <p key={key}>{told}</p>
      );
    })}
    {!lines.length && (
      <p>
        Nothing yet. When the desk answers your writing, a member saves your dispatch or names you in their Top 8, or
        you earn a certificate or a credential in the game, it rings here, on every site in the family.
      </p>
    )}
  </div>
);

/** Who was asked for on this page: each member once. */
let asked: string | null = null;

function empty() {
  for (const slot of document.querySelectorAll("[data-bell]")) slot.replaceChildren();
}

async function ring(): Promise<void> {
  const { session, members } = readRecords();
  const handle = session !== null && members.get(session)?.server ? session : null;
  if (handle === asked) return;
  asked = handle;
  empty();
  if (handle === null) return;
  const reply = await activityApi.feed();
  // Somebody else may have come meanwhile.
  if (!reply.ok || asked !== handle || readRecords().session !== handle) return;
  let lines = (Array.isArray(reply.items) ? reply.items : []).flatMap((each) => {
    const read = v.safeParse(Line, each);
    return read.success ? read.output : [];
  });
  let unread = Number(reply.unread) || 0;
  for (const slot of document.querySelectorAll("[data-bell]")) {
    const button = document.createElement("button");
    button.type = "button";
    const paint = () => {
      button.textContent = unread > 99 ? "✉ 99+" : unread ? `✉ ${unread}` : "✉";
      button.ariaLabel = unread ? `Your bell, ${unread} new` : "Your bell";
    };
    paint();
    button.addEventListener("click", () => {
      modal("Your bell · the whole family", <Lines lines={lines} />);
      if (!unread) return;
      lines = lines.map((line) => ({ ...line, read: true }));
      unread = 0;
      paint();
      void activityApi.read();
    });
    slot.replaceChildren(button);
  }
}

/** The news of all houses, for a member of the server; nobody else has any. */
export function followBell(): void {
  onRecords(() => void ring());
  void ring();
}
