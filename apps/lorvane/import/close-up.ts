/** A choice, an answer or its reason: it belongs to the question above it. */
const BELONGS =
  /\n\n(?=(?:\(?[a-h][.)]|[-*]\s*\[[ x]\])\s|(?:a|answer|ans|correct(?: answer)?|explanation|why)\s*[:.)])/gi;

/**
 * Word processors and PDFs leave room between all paragraphs. In study notes an empty line ends a question, so there is
 * none before its choices and answers.
 */
export const closeUp = (text: string): string =>
  text
    .replace(/\n{3,}/g, "\n\n")
    .replace(BELONGS, "\n")
    .trim();
