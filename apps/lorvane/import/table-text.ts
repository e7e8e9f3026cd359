const HEADS = /^(?:term|question|front|word|concept|q)$/i;
const OTHER_HEADS = /^(?:definition|answer|back|meaning|a)$/i;

/** "Term" over the terms, "Definition" over what they mean. */
export const isHead = ([first = "", second = ""]: readonly string[]): boolean =>
  HEADS.test(first) && OTHER_HEADS.test(second);

/** A table as study text: the first column is the term or question, the others answer it. */
export function tableToText(rows: readonly (readonly string[])[]): string {
  const full = rows
    .map((row) => row.map((cell) => cell.replace(/\s+/g, " ").trim()))
    .filter((row) => row.some(Boolean));
  return full
    .slice(isHead(full[0] ?? []) ? 1 : 0)
    .map(([term = "", ...others]) => {
      const said = others.filter(Boolean).join(" — ");
      if (!term || !said) return term || said;
      return said.length > 1 ? `${term} :: ${said}` : `${term}\t${said}`;
    })
    .join("\n");
}
