import type { AnchorHTMLAttributes } from "react";
import { type Address, hrefOf, stands } from "./addresses.ts";

interface Props extends Omit<AnchorHTMLAttributes<HTMLAnchorElement>, "href"> {
  to: Address;
  /** "#events" or "?section=today". */
  at?: string;
}

/** A link to a page of the site; nothing where that page does not stand. */
export const Door = ({ to, at = "", ...rest }: Props) => (stands(to) ? <a href={hrefOf(to, at)} {...rest} /> : null);
