import "#kit/host/hosted.ts";
import "#kit/look/look.css";
import { setUpKit } from "#kit/settings.ts";
import { openSuite } from "../../fennic/tabs/suite.tsx";

setUpKit({ hostOn: "top" });
openSuite({ takesTexts: true, editors: "../../fennic/" });
