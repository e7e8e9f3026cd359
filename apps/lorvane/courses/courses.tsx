import { uid } from "#common/ids.ts";
import { Field } from "#kit/form/fields.tsx";
import { recordForm } from "#kit/form/record-form.tsx";
import { Refusal } from "#kit/form/refusal.ts";
import { sure } from "#kit/notices/dialog.tsx";
import { menu } from "#kit/notices/menu.tsx";
import { withRecord } from "#kit/records/with-record.ts";
import { type Course, type Study, study } from "../study/records.ts";
import { chooseCourse, chosenCourse } from "./filter.ts";
import "./courses.css";

const COLORS = [
  ["#e2b45f", "Brass"],
  ["#c8302c", "Red"],
  ["#2f9a55", "Green"],
  ["#5b8fd9", "Blue"],
  ["#a66bd1", "Violet"],
  ["#e8735f", "Coral"],
  ["#4fb6b0", "Teal"],
  ["#d7a77b", "Sand"],
  ["#9ed1b1", "Mint"],
  ["#e05d8f", "Pink"],
] as const;

const openForm = recordForm<Course, { name: string; code: string; term: string; color: string }>({
  name: "course",
  find: (id) => study.now().courses.find((course) => course.id === id),
  draft: (course) => ({
    name: course?.name ?? "",
    code: course?.code ?? "",
    term: course?.term ?? "",
    color: course?.color ?? COLORS[study.now().courses.length % COLORS.length]![0],
  }),
  title: (course) => (course ? "Edit course" : "Add a course"),
  add: "Add course",
  Fields: ({ field, draft, set }) => (
    <>
      <Field label="Course name" size="full" placeholder="e.g. Cell Biology" {...field("name")} />
      <Field label="Code" placeholder="BIO 201" {...field("code")} />
      <Field label="Term" placeholder="Fall 2026" {...field("term")} />
      <fieldset className="course-colors">
        <legend>Spine color</legend>
        {COLORS.map(([color, name]) => (
          <button
            key={color}
            type="button"
            aria-label={name}
            aria-pressed={draft.color === color}
            style={{ background: color }}
            onClick={() => set({ color })}
          />
        ))}
      </fieldset>
    </>
  ),
  save(draft, course) {
    const [name, code, term] = [draft.name.trim(), draft.code.trim(), draft.term.trim()];
    if (!name) throw new Refusal("Give the course a name.", "name");
    const now = Date.now();
    const kept: Course = {
      id: uid(),
      created: now,
      archived: false,
      ...course,
      name,
      code,
      term,
      color: draft.color,
      ...(course && { updated: now }),
    };
    study.change(({ courses }) => ({ courses: withRecord(courses, kept) }));
    // What is imported next belongs to it.
    if (!course) chooseCourse(kept.id);
    return kept;
  },
});

export const editCourse = (course?: Course): void => void openForm(course);

export function archiveCourse(course: Course, archived = true): void {
  study.change(({ courses }) => ({ courses: withRecord(courses, { ...course, archived }) }));
  if (archived && chosenCourse() === course.id) chooseCourse(null);
}

/** The lists whose records name their course. Notebooks keep theirs. */
const IN_COURSES = ["guides", "items", "tasks", "sessions", "quizzes", "projects", "sources", "notes"] as const;

async function deleteCourse({ id, name }: Course): Promise<void> {
  const more = `“${name}” will be removed. Its study guides, cards and notes stay in your library without a course.`;
  if (!(await sure("Delete course?", { yes: "Delete", danger: true, more }))) return;
  study.change((all) => {
    const free = (row: { courseId?: unknown }) => (row.courseId === id ? { ...row, courseId: null } : row);
    return {
      ...(Object.fromEntries(IN_COURSES.map((list) => [list, all[list].map(free)])) as Partial<Study>),
      courses: all.courses.filter((course) => course.id !== id),
    };
  });
  if (chosenCourse() === id) chooseCourse(null);
}

export const courseMenu = (anchor: Element, course: Course): void =>
  menu(anchor, [
    { label: "Edit course", icon: "edit", action: () => editCourse(course) },
    { label: "Archive", icon: "archive", action: () => archiveCourse(course) },
    "-",
    { label: "Delete course", icon: "trash", action: () => void deleteCourse(course) },
  ]);
