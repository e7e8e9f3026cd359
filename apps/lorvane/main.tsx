import "#kit/host/hosted.ts";
import { setUpKit } from "#kit/settings.ts";
import { start } from "./frame/start.tsx";

setUpKit({ app: "study", database: "tavrin-fennic" });
void start({ name: "Tavrin Lorvane", house: "Tavrin", title: "Lorvane" });
