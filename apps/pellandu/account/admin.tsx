import { useEffect, useState } from "react";
import * as v from "valibot";
import { ask, type Reply } from "#common/members/server.ts";
import { photoUrl } from "#common/members/shared-record.ts";
import { Segments } from "#kit/parts/segments.tsx";
import { type Column, Table } from "#kit/table/table.tsx";
import { Door } from "../site/door.tsx";
import { living } from "../site/living.tsx";

const text = v.optional(v.nullable(v.string()), "");
const figure = v.optional(v.nullable(v.number()), 0);

const Summary = v.object({
  members: figure,
  verified: figure,
  signups7d: figure,
  signins24h: figure,
  failed24h: figure,
  withPhoto: figure,
});
const LABELS: readonly (readonly [keyof v.InferOutput<typeof Summary>, string])[] = [
  ["members", "Members"],
  ["verified", "Email confirmed"],
  ["signups7d", "New this week"],
  ["signins24h", "Sign-ins, 24 h"],
  ["failed24h", "Failed sign-ins, 24 h"],
  ["withPhoto", "With a photo"],
];

const MemberRow = v.object({
  avatar: v.optional(v.unknown()),
  name: v.string(),
  handle: v.string(),
  roles: v.optional(v.array(v.string()), []),
  email: text,
  verified: v.optional(v.unknown()),
  joined: text,
  lastLogin: text,
  logins: figure,
  rankName: text,
  status: text,
});
const SignIn = v.object({ at: text, identity: text, ok: v.optional(v.unknown()), ip: text });

type Row<Schema extends v.GenericSchema> = v.InferOutput<Schema> & { id: string };

const REFUSALS: Readonly<Record<string, string>> = {
  "not-signed-in": "Sign in with an admin account to open the members desk.",
  "not-admin": "This desk is for admins. Your account does not hold the admin role.",
};
const refusal = ({ offline, err = "" }: Reply) =>
  offline
    ? "This needs the live server and its database."
    : (REFUSALS[err] ?? (err || "The record stumbled. Try again."));

const dateOf = (at: string | null) => {
  if (!at) return "—";
  const date = new Date(at);
  return Number.isNaN(date.getTime())
    ? at
    : date.toLocaleString(undefined, { dateStyle: "medium", timeStyle: "short" });
};

/** One odd row is left out, not the list. */
const rowsOf = <Schema extends v.GenericSchema>(
  schema: Schema,
  list: unknown,
  idOf: (row: v.InferOutput<Schema>, at: number) => string,
) =>
  (Array.isArray(list) ? list : []).flatMap((each, at): Row<Schema>[] => {
    const read = v.safeParse(schema, each);
    return read.success ? [{ ...(read.output as object), id: idOf(read.output, at) } as Row<Schema>] : [];
  });

const MEMBERS: readonly Column<Row<typeof MemberRow>>[] = [
  {
    head: "Member",
    cell: ({ name, handle, roles, avatar }) => (
      <span className="who">
        {photoUrl(avatar) && <img src={photoUrl(avatar)} alt="" width="32" height="32" />}
        <span>
          <b>{name}</b> @{handle}
          {roles.filter((role) => role !== "member").length > 0 &&
            ` · ${roles.filter((role) => role !== "member").join(", ")}`}
        </span>
      </span>
    ),
    width: "minmax(0, 2fr)",
  },
  { head: "Email", cell: ({ email }) => email, width: "minmax(0, 2fr)" },
  { head: "Confirmed", cell: ({ verified }, _at, isCard) => (verified ? "Yes" : isCard ? "Not confirmed" : "No") },
  { head: "Joined", cell: ({ joined }) => dateOf(joined) },
  { head: "Last sign-in", cell: ({ lastLogin }) => dateOf(lastLogin) },
  { head: "Sign-ins", cell: ({ logins }) => logins, end: true },
  { head: "Rank", cell: ({ rankName }) => rankName },
  { head: "Status", cell: ({ status }) => status },
];
const SIGN_INS: readonly Column<Row<typeof SignIn>>[] = [
  { head: "Name or email used", cell: ({ identity }) => identity, width: "minmax(0, 2fr)" },
  { head: "When", cell: ({ at }) => dateOf(at) },
  { head: "Result", cell: ({ ok }) => (ok ? "Signed in" : "Failed"), end: true },
  { head: "IP address", cell: ({ ip }) => ip },
];

interface Wanted {
  tab: "members" | "logins";
  query: string;
  page: number;
  onlyFailed: boolean;
}

const questionOf = ({ tab, query, page, onlyFailed }: Wanted) =>
  `admin.php?a=${tab}&q=${encodeURIComponent(query.trim())}${tab === "members" ? `&page=${page}` : onlyFailed ? "&fail=1" : ""}`;

export const Admin = living("account/admin.tsx", () => {
  const [summary, setSummary] = useState<v.InferOutput<typeof Summary>>();
  const [refused, setRefused] = useState("");
  useEffect(() => {
    void ask("admin.php?a=summary").then((reply) => {
      const read = v.safeParse(Summary, reply.summary);
      if (reply.ok && read.success) setSummary(read.output);
      else setRefused(refusal(reply));
    });
  }, []);
  if (refused)
    return (
      <section className="board-card middle">
        <p className="refused">{refused}</p>
        <Door className="btn primary" to="login.html">
          Sign in
        </Door>
      </section>
    );
  if (!summary) return <p className="soft">Asking the record…</p>;
  return (
    <div className="desk-of-members">
      <dl className="coins">
        {LABELS.map(([key, label]) => (
          <div key={key}>
            <dt>{label}</dt>
            <dd>{summary[key]}</dd>
          </div>
        ))}
      </dl>
      <Lists />
    </div>
  );
});

function Lists() {
  const [query, setQuery] = useState("");
  const [wanted, setWanted] = useState<Wanted>({ tab: "members", query: "", page: 1, onlyFailed: false });
  const [reply, setReply] = useState<Reply>();
  useEffect(() => {
    // An older answer must not stand under a newer question.
    let isWanted = true;
    setReply(undefined);
    void ask(questionOf(wanted)).then((answer) => isWanted && setReply(answer));
    return () => {
      isWanted = false;
    };
  }, [wanted]);
  const { tab, page, onlyFailed } = wanted;
  const show = (change: Partial<Wanted>) => setWanted({ ...wanted, query, page: 1, ...change });
  const pages = Number(reply?.pages) || 1;
  return (
    <>
      <Segments
        label="What to see"
        options={[
          { value: "members", label: "Members" },
          { value: "logins", label: "Sign-ins" },
        ]}
        value={tab}
        onChange={(next) => show({ tab: next })}
      />
      <form
        className="row"
        onSubmit={(event) => {
          event.preventDefault();
          show({});
        }}
      >
        <input
          className="input"
          type="search"
          aria-label="Search"
          placeholder="Search by name, username, email or IP"
          value={query}
          onChange={({ target }) => setQuery(target.value)}
        />
        {tab === "logins" && (
          <label className="tick-field">
            <input
              type="checkbox"
              checked={onlyFailed}
              onChange={({ target }) => show({ onlyFailed: target.checked })}
            />
            Failed only
          </label>
        )}
        <button type="submit" className="btn outline">
          Search
        </button>
      </form>
      {!reply && <p className="soft">Loading…</p>}
      {reply && !reply.ok && (
        <p className="refused">
          {reply.err ? refusal(reply) : `Could not load ${tab === "members" ? "members" : "sign-ins"}.`}
        </p>
      )}
      {reply?.ok && tab === "members" && (
        <Table
          rows={rowsOf(MemberRow, reply.members, ({ handle }) => handle)}
          columns={MEMBERS}
          empty="No members match."
        />
      )}
      {reply?.ok && tab === "logins" && (
        <Table
          rows={rowsOf(SignIn, reply.logins, (_row, at) => String(at))}
          columns={SIGN_INS}
          empty="No sign-ins match."
        />
      )}
      {reply?.ok && (
        <p className="row">
          {tab === "logins" ? "Newest 200 shown." : `${reply.total} members · page ${reply.page} of ${pages}`}
          {tab === "members" && page > 1 && (
            <button type="button" className="btn quiet" onClick={() => show({ page: page - 1 })}>
              ← Newer
            </button>
          )}
          {tab === "members" && page < pages && (
            <button type="button" className="btn quiet" onClick={() => show({ page: page + 1 })}>
              Older →
            </button>
          )}
        </p>
      )}
    </>
  );
}
