import { counted } from "#common/counted.ts";
import { Choice, Field, LongField } from "#kit/form/fields.tsx";
import { recordForm } from "#kit/form/record-form.tsx";
import { Refusal } from "#kit/form/refusal.ts";
import { toast } from "#kit/notices/toast.ts";
import { courseOptions } from "../courses/course-list.tsx";
import { chosenCourse } from "../courses/filter.ts";
import { TEMPLATE } from "../format/template.ts";
import { go } from "../frame/places.ts";
import type { Guide } from "../study/records.ts";
import { FormatLink } from "./format-help.tsx";
import { createGuide } from "./guides.ts";
import "./guides.css";

const openForm = recordForm<Guide, { title: string; course: string; text: string }>({
  name: "guide",
  find: () => undefined,
  draft: () => ({ title: "", course: chosenCourse() ?? "", text: "" }),
  title: () => "New study guide",
  add: "Shelve it",
  className: "new-guide",
  Fields: ({ field, draft, set }) => (
    <>
      <Field label="Title" size="full" placeholder="Chapter 4 — Cell membranes" {...field("title")} />
      <Choice label="Course" size="full" options={courseOptions(draft.course)} {...field("course")} />
      <LongField
        label="Paste or write your notes"
        rows={12}
        placeholder="Paste a study guide here. Terms like “Osmosis :: movement of water…”, Q:/A: pairs, multiple choice and plain notes are all understood."
        {...field("text")}
      />
      <div className="format-hint">
        <p>
          <i>Not sure how to format it?</i> <FormatLink /> <i>or start from the example.</i>
        </p>
        {!draft.text.trim() && (
          <button
            type="button"
            className="btn outline"
            onClick={() => set({ text: TEMPLATE, title: draft.title || "Example — Cell biology" })}
          >
            Use the example
          </button>
        )}
      </div>
    </>
  ),
  async save({ title, course, text }) {
    if (!text.trim()) throw new Refusal("Paste or write something first.", "text");
    const first = text
      .trim()
      .split("\n", 1)[0]!
      .replace(/^#+\s*/, "");
    const name = title.trim() || first.slice(0, 60);
    const guide = await createGuide({ title: name, text, source: "typed", courseId: course || null });
    // Here, for a form that comes back after the phone has ended the page has nobody waiting for it.
    toast(`Found ${counted(guide.items, "study item")}.`);
    go("guide", { id: guide.id });
    return guide;
  },
});

export const writeGuide = (): void => void openForm();
