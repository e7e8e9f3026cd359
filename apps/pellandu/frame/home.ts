import { hrefOf } from "../site/addresses.ts";

/** Where one begins. */
export const home = (): string => hrefOf("index.html");

export const goHome = (): void => location.assign(home());
