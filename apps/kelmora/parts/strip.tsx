import type { ReactNode } from "react";
import "./strip.css";

/** Cards in one line, which a finger moves sideways. */
export const Strip = ({ children }: { children: ReactNode }) => <div className="strip">{children}</div>;
