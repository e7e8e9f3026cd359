import { afterEach, beforeEach, expect, test } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { setUpKit } from "../settings.ts";
import { flushSavers } from "../store/saver.ts";
import { store } from "../store/store.ts";
import { Field } from "./fields.tsx";
import { bringDraftsBack } from "./kept-drafts.ts";
import { roomForm } from "./room-form.ts";

let owner = "ama";
const usePost = roomForm<{ text: string; pin: string }>({ name: "post", secret: ["pin"] });
function Desk({ who: _who }: { who: string }) {
  const { field, isBack, isTyped, forget } = usePost({ text: "", pin: "" });
  return (
    <>
      <Field label="Text" {...field("text")} />
      <Field label="Pin" {...field("pin")} />
      <button type="button" onClick={forget}>
        {isBack ? "back" : isTyped ? "typed" : "fresh"}
      </button>
    </>
  );
}
function TwoWindows() {
  const { field, set, forget, showOther } = usePost({ text: "", pin: "" });
  const refused = () => {
    forget();
    set({ text: "Refused" });
  };
  return (
    <>
      <Field label="Text" {...field("text")} />
      <button type="button" onClick={forget}>
        Send
      </button>
      <button type="button" onClick={refused}>
        Try
      </button>
      {showOther && (
        <button type="button" onClick={showOther}>
          Other
        </button>
      )}
    </>
  );
}
const text = () => page.getByLabelText("Text");
const drafts = async () => {
  await flushSavers();
  return Promise.all((await store.keys("draft:")).map((key) => store.get(key)));
};

beforeEach(() => setUpKit({ owner: () => owner }));
afterEach(() => setUpKit({ owner: undefined }));

test("what is typed belongs to whoever typed it, outlives the room, and is forgotten when it is sent", async () => {
  const desk = await render(<Desk who={owner} />);
  await text().fill("Bees");
  await page.getByLabelText("Pin").fill("1234");
  expect(await drafts()).toMatchObject([{ form: "post", draft: { text: "Bees" } }]);
  expect(JSON.stringify(await drafts())).not.toContain("1234");
  owner = "kofi";
  await desk.rerender(<Desk who={owner} />);
  await expect.element(text()).toHaveValue("");
  await text().fill("Bread");
  owner = "ama";
  await desk.unmount();
  await render(<Desk who={owner} />);
  await expect.element(text()).toHaveValue("Bees");
  await page.getByRole("button").click();
  await expect.element(page.getByRole("button")).toHaveTextContent("fresh");
  await expect.poll(drafts).toMatchObject([{ draft: { text: "Bread" } }]);
});

test("after the end of a page only the own form comes back", async () => {
  await store.set("draft:fennic:esi:1", { form: "post", given: {}, draft: { text: "Half a" } });
  const back = () =>
    bringDraftsBack(
      "fennic",
      () => undefined,
      () => {},
    );
  owner = "yaw";
  await back();
  await render(<Desk who={owner} />);
  await expect.element(text()).toHaveValue("");
  owner = "esi";
  await back();
  await render(<Desk who={owner} />);
  await expect.element(text().last()).toHaveValue("Half a");
  await expect.element(page.getByRole("button").last()).toHaveTextContent("back");
});

test("what was typed in further windows waits: nothing is lost, and what was sent leaves nothing", async () => {
  owner = "efua";
  const button = page.getByRole("button", { name: "Send" });
  const other = page.getByRole("button", { name: "Other" });
  const stored = async () => {
    await flushSavers();
    const keys = await store.keys("draft:fennic:efua:");
    return (await Promise.all(keys.map((key) => store.get<{ draft: { text: string } }>(key))))
      .map((kept) => kept?.draft.text)
      .sort();
  };
  await render(<TwoWindows />);
  await text().fill("Here");
  for (const text of ["Bees", "Bread"]) await store.set(`draft:fennic:efua:${text}`, { form: "post", draft: { text } });
  await bringDraftsBack(
    "fennic",
    () => undefined,
    () => {},
  );
  // It does not change under the hands of whoever types.
  await expect.element(text()).toHaveValue("Here");
  await other.click();
  await expect.element(text()).toHaveValue("Bees");
  await button.click();
  await expect.element(text()).toHaveValue("Bread");
  await expect.poll(stored).toEqual(["Bread", "Here"]);
  // What is refused after it has left the form does not take another's place.
  await page.getByRole("button", { name: "Try" }).click();
  await expect.element(text()).toHaveValue("Refused");
  await expect.poll(stored).toEqual(["Here", "Refused"]);
  await button.click();
  await expect.element(text()).toHaveValue("Here");
  await expect.element(other).not.toBeInTheDocument();
  await button.click();
  await expect.element(text()).toHaveValue("");
  await expect.poll(stored).toEqual([]);
});
