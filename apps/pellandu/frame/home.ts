import { hrefOf, stands } from "../site/addresses.ts";

/** Where one begins: until there is a front page, at the doors of the house. */
export const home = (): string => hrefOf(stands("index.html") ? "index.html" : "app/index.html");

export const goHome = (): void => location.assign(home());
