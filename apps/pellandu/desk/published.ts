import { lazily } from "#common/lazily.ts";
import { publishedPieces } from "#common/paper/members-desk.ts";

/** What the desk has published, newest first; nothing where it doesn't answer. A page asks once. */
export const published = lazily(async () => {
  const reply = await publishedPieces();
  return reply.ok ? reply.answer : [];
});
