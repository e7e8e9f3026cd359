import { FileSearch, ShieldCheck } from "lucide";
import { useEffect } from "react";
import { formatBytes } from "#common/bytes.ts";
import { counted } from "#common/counted.ts";
import { pickFile } from "#common/files.ts";
import { messageOf } from "#common/message-of.ts";
import { saveFile } from "#kit/files/save.ts";
import { Drawing } from "#kit/icons/drawing.tsx";
import { chooseNativeSource } from "../frame/host.ts";
import { Said } from "../frame/said.tsx";
import type { Workspace } from "../frame/workspace.ts";
import type { SourceChange, TessikProject } from "../projects/project.ts";
import { ByteReader, VIEW } from "./byte-reader.tsx";
import { DEMO_TITLE_AT, demoBinary } from "./demo-binary.ts";
import { QUIET_LAB } from "./lab.ts";
import { copyName, hexOf, patchedCopy, readOffset } from "./patch.ts";
import { readSourceFile, type SourceFile } from "./source-file.ts";
import "./source-lab.css";

/** Fits the demo file, which carries its title there. */
const FIRST_CHANGE: SourceChange = {
  offset: "0x80",
  expected: "4e 45 42 55 4c 41",
  replacement: "41 4e 56 4f 52 41",
};

/** In a person's own file a touched byte fills it in. */
const NO_CHANGE: SourceChange = { offset: "0x0", expected: "", replacement: "" };

/** As many as the demo's change has. */
const FIRST_BYTES = 6;

const FIELDS = [
  { name: "offset", label: "Offset" },
  { name: "expected", label: "Expected original bytes" },
  { name: "replacement", label: "Same-length replacement" },
] as const;

interface Props {
  project: TessikProject;
  workspace: Workspace;
}

/** Shows what a game's file is made of, and makes a changed copy of it. The file itself is only ever read. */
export function SourceLab({ project: { id, source: known, typedChange }, workspace }: Props) {
  const change = typedChange ?? (known ? NO_CHANGE : FIRST_CHANGE);
  const { sources, labs, setLab, typeChange, linkSource, showSource, logIteration } = workspace;
  const source = sources[id];
  const { page, busy, share, error, done } = labs[id] ?? QUIET_LAB;
  const host = window.anvoraNative;
  const fail = (failure: unknown) => setLab(id, { error: messageOf(failure) });
  // What was read here is not told again. What ends while nobody looks is.
  useEffect(() => () => setLab(id, { error: "", done: "" }), [id, setLab]);

  const attempt = async (kind: typeof busy, work: () => Promise<void>, otherwise: string) => {
    setLab(id, { busy: kind, share: 0, error: "", done: "" });
    try {
      await work();
    } catch (failure) {
      setLab(id, { error: messageOf(failure, otherwise) });
    } finally {
      setLab(id, { busy: undefined });
    }
  };
  /** The whole workspace hears of it: in steps that can be seen. */
  const setShare = inPercent((share) => setLab(id, { share }));
  const fingerprint = (file: File) => readSourceFile(file, { onProgress: setShare });

  const choose = () =>
    attempt(
      "reading",
      async () => {
        const file = host ? null : await pickFile();
        const chosen = host ? await chooseNativeSource(host) : file && (await fingerprint(file));
        if (!chosen) return;
        linkSource(id, chosen);
        setLab(id, { page: 0 });
        // What was typed for another file, or stands here for the demo, would be looked for in vain.
        if (known?.hash !== chosen.hash)
          chooseByte(0, new Uint8Array(await chosen.content.slice(0, FIRST_BYTES).arrayBuffer()));
        if (known && known.hash !== chosen.hash)
          setLab(id, {
            done: `This is another file than ${known.name}, by its fingerprint. The project refers to it from now on.`,
          });
      },
      host ? "The native source could not be read." : "Could not read that file.",
    );
  const openDemo = () =>
    attempt(
      "reading",
      async () => {
        showSource(id, await fingerprint(demoBinary()));
        setLab(id, { page: Math.floor(DEMO_TITLE_AT / VIEW) });
      },
      "Could not read that file.",
    );

  const createVerifiedIteration = () =>
    attempt(
      "saving",
      async () => {
        if (!source) throw new Error("Choose a source file or load the demo binary first.");
        const { copy, count } = await patchedCopy(source, change);
        const saved = await saveCopy(source, copy, setShare);
        if (saved === undefined) return;
        const report = `Verified ${counted(count, "byte")} at ${change.offset.trim()}. Original ${source.name} was not changed.`;
        setLab(id, { done: `${report} ${saved}` });
        logIteration(report, id);
      },
      "The patched copy could not be saved.",
    );

  const chooseByte = (offset: number, bytes: Uint8Array) => {
    const text = hexOf(bytes);
    typeChange(id, { offset: `0x${offset.toString(16).toUpperCase()}`, expected: text, replacement: text });
    setLab(id, { error: "", done: "" });
  };

  return (
    <div className="source-lab">
      <header>
        <div>
          <p className="label">Non-destructive source lab</p>
          <h2>Understand it. Change a copy.</h2>
          <p className="soft">
            Inspect real bytes, verify the expected original, and export a same-length iteration. Nothing is written
            back to your source.
          </p>
        </div>
        <div className="lab-doors">
          <button type="button" className="btn outline" disabled={Boolean(busy)} onClick={choose}>
            {busy === "reading" ? "Reading…" : host ? "Choose with system dialog" : "Choose binary"}
          </button>
          <button type="button" className="btn quiet" disabled={Boolean(busy)} onClick={openDemo}>
            Demo binary
          </button>
        </div>
      </header>
      {busy === "reading" && share > 0 && <progress value={share} aria-label="Reading" />}

      {!source && known && (
        <p className="relink">
          <span>
            <b>{known.name}</b>
            {host && known.path
              ? " has a saved native path reference. Explicit reselection is required in each native session."
              : " needs to be relinked after a browser restart. Its recipe is saved; file contents are not."}
          </span>
          {host && known.path && (
            <button type="button" className="btn outline" disabled={Boolean(busy)} onClick={choose}>
              Reselect saved source
            </button>
          )}
        </p>
      )}
      {source ? (
        <>
          <SourceFacts source={source} />
          <ByteReader
            content={source.content}
            page={page}
            onPage={(page) => setLab(id, { page })}
            chosen={chosenBytes(change)}
            onChoose={chooseByte}
            onFail={fail}
          />
          <section className="card patch" aria-label="Create a verified iteration">
            <p className="label">Create a verified iteration</p>
            <h3>One precise change. A brand-new file.</h3>
            {FIELDS.map(({ name, label }) => (
              <label key={name} className="field">
                {label}
                <input
                  spellCheck={false}
                  autoCapitalize="off"
                  autoCorrect="off"
                  value={change[name]}
                  onChange={({ target }) => typeChange(id, { ...change, [name]: target.value })}
                />
              </label>
            ))}
            <footer>
              <p className="tessik-note">
                <Drawing of={ShieldCheck} size={18} /> Expected bytes and bounds are checked before export.
              </p>
              <button type="button" className="btn primary" disabled={Boolean(busy)} onClick={createVerifiedIteration}>
                {busy === "saving" ? "Saving safely…" : host ? "Save patched copy as…" : "Create patched copy"}
              </button>
              {busy === "saving" && <progress value={share} aria-label="Saving" />}
            </footer>
          </section>
        </>
      ) : (
        <section className="no-source">
          <Drawing of={FileSearch} size={34} />
          <h3>Your source stays yours.</h3>
          <p className="soft">
            Choose a local executable, ROM, disc image, or data file up to {host ? "1 GB" : "256 MB"}. Use only games
            and content you own or may modify.
          </p>
          <button type="button" className="btn primary" disabled={Boolean(busy)} onClick={openDemo}>
            Try the safe demo
          </button>
        </section>
      )}
      {error && <Said failed>{error}</Said>}
      {done && <Said>{done}</Said>}
    </div>
  );
}

/** Passes on what has grown by one in a hundred. */
function inPercent(tell: (share: number) => void): (share: number) => void {
  let told = 0;
  return (share) => {
    if (share - told < 0.01) return;
    told = share;
    tell(share);
  };
}

function SourceFacts({ source: { name, size, hash } }: { source: SourceFile }) {
  return (
    <dl className="source-facts">
      <div>
        <dt className="label">Source</dt>
        <dd>{name}</dd>
      </div>
      <div>
        <dt className="label">Size</dt>
        <dd className="figures">{formatBytes(size)}</dd>
      </div>
      <div>
        <dt className="label">SHA-256</dt>
        <dd>
          <code>{hash}</code>
        </dd>
      </div>
      <p>
        <Drawing of={ShieldCheck} size={16} /> Read-only original
      </p>
    </dl>
  );
}

/** Answers where the copy lies, in a sentence; nothing when the person declined or was already told why not. */
async function saveCopy(source: SourceFile, copy: Blob, tell: (done: number) => void): Promise<string | undefined> {
  const name = copyName(source.name);
  const host = window.anvoraNative;
  if (!host) return (await saveFile(inPieces(copy, tell), name)) ? `Downloaded ${name}.` : undefined;
  const bytes = new Uint8Array(await copy.arrayBuffer());
  const { canceled, path } = await host.saveIteration({ name, bytes, sourcePath: source.path });
  if (canceled) return undefined;
  return path ? `Saved to ${path}.` : `Downloaded ${name}.`;
}

/** Each piece goes to the phone as text: 8 MB at once held the page up for half a second, this one for a frame. */
const PIECE = 384 * 1024;

async function* inPieces(file: Blob, tell: (done: number) => void) {
  for (let at = 0; at < file.size; at += PIECE) {
    tell(at / file.size);
    yield file.slice(at, at + PIECE);
  }
}

/** The bytes that the fields speak of now, for the reader to mark. */
function chosenBytes({ offset, expected }: SourceChange): [number, number] {
  try {
    const from = readOffset(offset);
    return [from, from + expected.replace(/\s/g, "").length / 2];
  } catch {
    return [0, 0];
  }
}
