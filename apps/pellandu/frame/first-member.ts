// A plain script right after the masthead: every page would say "Sign in" first, and the name a moment later.
import { paintMember } from "./member-chip.ts";

paintMember();
