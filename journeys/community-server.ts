import type { BrowserContext } from "playwright";
import type { PlayedServer } from "#common/members/played-server.ts";

/** The community's server, beside the pages of one phone. `cookie` outlives a browser that is killed. */
export function connect(context: BrowserContext, server: PlayedServer, cookie: { session?: string | null } = {}) {
  return context.route("**/api/**", async (route) => {
    const request = route.request();
    const said = server.answer(request.url(), request.postData() ?? "{}", cookie.session ?? null);
    if (said?.session !== undefined) cookie.session = said.session;
    if (!said || server.mood === "lost") return route.abort();
    return route.fulfill({ status: said.status, json: said.body });
  });
}
