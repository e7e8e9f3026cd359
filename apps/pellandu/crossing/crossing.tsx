import type { ReactNode } from "react";
import { hrefOf } from "../site/addresses.ts";

/** A link to a page of Kelmora, the sister house, by its name there: "lorvane/course.html?c=CK-1". */
export const Crossing = ({ to, ...rest }: { to: string; className?: string; children: ReactNode }) => (
  <a href={hrefOf("kelmora-link.html", `?to=${encodeURIComponent(to)}`)} {...rest} />
);
