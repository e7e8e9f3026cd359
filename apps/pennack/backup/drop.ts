import { takeDrops } from "#kit/files/dropped.ts";
import { importStatement } from "../import/import-statement.ts";
import { scanReceipt } from "../receipts/scan-receipt.ts";
import { restoreBackup } from "./backup-file.ts";

/** A backup, a statement or a receipt may be dropped anywhere on the page. */
export function takeDroppedFiles(): void {
  takeDrops(([file], { target }) => {
    if (file && /\.tffin$/i.test(file.name)) void restoreBackup(file);
    // A dialog that wanted it would have taken it.
    else if (!file || (target as Element).closest(".modal-back")) return;
    else if (/^image\/|pdf/.test(file.type)) void scanReceipt({ blob: file });
    else void importStatement(undefined, { name: file.name, blob: file });
  });
}
