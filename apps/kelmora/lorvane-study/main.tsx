import "#kit/host/hosted.ts";
import { setUpKit } from "#kit/settings.ts";
import { start } from "../../lorvane/frame/start.tsx";

// The study desk of the living world keeps a study of its own; a backup carries one into the other.
setUpKit({ app: "study", database: "tavrin-lorvane", hostOn: "top" });
void start({ name: "Lorvane Study", house: "Osmera Verdant", title: "Lorvane Study" });
