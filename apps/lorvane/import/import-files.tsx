import { useState } from "react";
import { counted } from "#common/counted.ts";
import { pickFiles } from "#common/files.ts";
import { Field } from "#kit/form/fields.tsx";
import { ask, Dialog, modal } from "#kit/notices/dialog.tsx";
import { endToast, toast } from "#kit/notices/toast.ts";
import { addBackup } from "../backup/backup.ts";
import { chosenCourse } from "../courses/filter.ts";
import { go } from "../frame/places.ts";
import { createGuide } from "../guides/guides.ts";
import type { Guide } from "../study/records.ts";
import { extract, type Material, whyNot } from "./extract.ts";

const READ = ".pdf,.txt,.md,.markdown,.docx,.html,.htm,.csv,.tsv,.xlsx,.xls,.json,.tfstudy";

export const pickMaterial = (): Promise<File[]> => pickFiles(READ);

const READING_MS = 20_000;
const FAILED_MS = 5000;

/** A locked PDF waits for its password; without one it is left alone. */
async function askPassword(name: string, isWrong: boolean): Promise<string | null> {
  endToast();
  return ask<string>((settle) => <Password name={name} isWrong={isWrong} settle={settle} />);
}

interface PasswordProps {
  name: string;
  isWrong: boolean;
  settle: (answer: string | null) => void;
}

function Password({ name, isWrong, settle }: PasswordProps) {
  const [password, setPassword] = useState("");
  return (
    <Dialog
      title="This PDF is locked"
      onClose={() => settle(null)}
      buttons={[{ label: "Cancel" }, { label: "Open", primary: true, action: () => settle(password) }]}
    >
      <Field
        label={isWrong ? `That password does not open “${name}”.` : `Its password, for “${name}”`}
        type="password"
        value={password}
        onChange={({ target }) => setPassword(target.value)}
      />
    </Dialog>
  );
}

function read(file: File): Promise<Material> {
  const stop = new AbortController();
  toast(`Reading ${file.name}…`, READING_MS);
  return extract(file, {
    signal: stop.signal,
    onPage(page, pages) {
      if (pages > 3) toast(`Reading ${file.name} — page ${page} of ${pages}…`, READING_MS);
    },
    askPassword(answer, isWrong) {
      void askPassword(file.name, isWrong).then((password) => {
        if (password === null) stop.abort(new Error("it is locked, and no password was given"));
        else answer(password);
      });
    },
  });
}

async function restore(name: string, backup: Extract<Material, { is: "backup" }>["backup"]): Promise<void> {
  endToast();
  let isWanted = false;
  const add = () => {
    isWanted = true;
  };
  const words = `“${name}” is a full Lorvane backup. Add its contents to what you have now?`;
  await modal("Restore a backup?", words, [
    { label: "Cancel" },
    { label: "Add to my library", primary: true, action: add },
  ]).closed;
  if (!isWanted) return;
  toast("Restoring…", READING_MS);
  await addBackup(backup);
  toast("Backup restored.");
}

/** Takes files in, one after the other: a backup is added to the library, everything else becomes a guide. */
export async function importFiles(files: readonly File[], courseId: string | null = chosenCourse()): Promise<void> {
  const made: Guide[] = [];
  const failed: string[] = [];
  for (const file of files)
    try {
      const material = await read(file);
      if (material.is === "backup") await restore(file.name, material.backup);
      else made.push(await createGuide({ ...material, courseId }));
    } catch (error) {
      console.error(error);
      failed.push(whyNot(file.name, error));
      toast(failed.at(-1)!, FAILED_MS);
    }
  if (!made.length) return;
  const items = made.reduce((sum, guide) => sum + guide.items, 0);
  const shelved = `Shelved ${counted(made.length, "guide")} · found ${counted(items, "study item")}`;
  // The last word would hide why another file is missing.
  if (failed.length) toast([shelved, ...failed].join(". "), 2 * FAILED_MS);
  else toast(shelved, 4000);
  if (made.length === 1) go("guide", { id: made[0]!.id });
}
