import { type FormEvent, type ReactNode, useState } from "react";
import { messageOf } from "#common/message-of.ts";
import { opened } from "../site/member.ts";
import type { Outcome } from "./join.ts";

interface Props {
  button: string;
  busy: string;
  send: () => Promise<Outcome>;
  /** It worked, and they are on their way. */
  onDone: () => void;
  children: ReactNode;
}

/** One press sends it once; what the record answers stands over the button. */
export function JoinForm({ button, busy, send, onDone, children }: Props) {
  const [outcome, setOutcome] = useState<Outcome>();
  const [isBusy, setBusy] = useState(false);
  const submit = async (event: FormEvent) => {
    event.preventDefault();
    if (isBusy) return;
    setBusy(true);
    setOutcome({ told: busy });
    const came = await opened()
      .then(send)
      .catch((error): Outcome => ({ refused: [messageOf(error)] }));
    setOutcome(came);
    if ("told" in came) onDone();
    else setBusy(false);
  };
  return (
    <form onSubmit={submit} noValidate>
      {children}
      {outcome && "refused" in outcome && (
        <ul className="faults" role="alert" ref={(list) => list?.scrollIntoView({ block: "nearest" })}>
          {outcome.refused.map((fault) => (
            <li key={fault}>{fault}</li>
          ))}
        </ul>
      )}
      {outcome && "told" in outcome && (
        <p className="told" role="status">
          {outcome.told}
        </p>
      )}
      <button type="submit" className="btn primary" disabled={isBusy}>
        {button}
      </button>
    </form>
  );
}
