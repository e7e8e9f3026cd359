import { decodeText } from "#common/decode-text.ts";

/** Signs that no word of Western Europe has in it; read as such, Polish and its neighbors are full of them. */
const EASTERN = /\p{L}[³¹¿£¥¯¼¾]|[³¹¿¼¾]\p{L}/u;

const count = (signs: string, which: RegExp): number => signs.match(which)?.length ?? 0;

/** Which letters an older Windows program wrote. A vocabulary list of another country is full of them. */
function oldLetters(signs: string): string {
  // Where one special letter stands beside the other, it is another alphabet altogether.
  if (count(signs, /[À-ÿ](?=[À-ÿ])/g) * 3 < count(signs, /[À-ÿ]/g)) return EASTERN.test(signs) ? "windows-1250" : "";
  // Greek accents stand where Russian keeps rare capitals, and Russian "а" and "о" where Greek has rare letters.
  return count(signs, /[Ü-ß]/g) > count(signs, /[àî]/g) ? "windows-1253" : "windows-1251";
}

/** The text in a file, whatever program wrote it. */
export function decodeStudyText(bytes: ArrayBuffer): string {
  const text = decodeText(bytes);
  const isOld = text === new TextDecoder("windows-1252").decode(bytes);
  const letters = isOld && oldLetters(text);
  return letters ? new TextDecoder(letters).decode(bytes) : text;
}
