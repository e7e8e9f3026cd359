import { counted } from "#common/counted.ts";
import "./still-open.css";

/** Why the button above can't be pressed yet. */
export const StillOpen = ({ questions }: { questions: number }) =>
  questions > 0 && <p className="still-open">{counted(questions, "question is", "questions are")} still open.</p>;
