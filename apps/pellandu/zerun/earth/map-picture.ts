import { createContext, type ReactNode } from "react";

/** What stands in the map's place until its own code draws it. */
export const MapPicture = createContext<ReactNode>(null);
