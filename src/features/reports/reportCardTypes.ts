import { idOf, numberOf, optional, record, rows, textOf, type ValueOf } from '@/core/reading/readers';

const readTerm = record({ id: idOf, label: textOf, subtitle: textOf });
export type ReportTerm = ValueOf<typeof readTerm>;

const readExamSubject = record({
  id: idOf,
  name: textOf,
  class_label: textOf,
  icon_color: textOf,
  related_term: rows(readTerm),
});
export type ExamReportSubject = ValueOf<typeof readExamSubject>;

const readBehaviourClass = record({
  id: idOf,
  grade: textOf,
  section: textOf,
  class_teacher_name: textOf,
  accent_color: textOf,
  related_term: rows(readTerm),
});
export type BehaviourReportClass = ValueOf<typeof readBehaviourClass>;

export const readTeacherHome = record({
  exam_report_subjects: rows(readExamSubject),
  behaviour_report_classes: rows(readBehaviourClass),
});

const readLabel = record({ label: textOf });

const readExamMark = record({ id: idOf, name: textOf, roll_no: textOf, mark_percentage: numberOf });
export type ExamMark = ValueOf<typeof readExamMark>;
export const readExamMarks = record({
  students: rows(readExamMark),
  subject: record({ name: textOf, icon_color: textOf }),
  term: readLabel,
});

const readBehaviourStudent = record({ id: idOf, name: textOf, roll_no: textOf });
export type BehaviourStudent = ValueOf<typeof readBehaviourStudent>;
export const readBehaviourStudents = record({
  students: rows(readBehaviourStudent),
  class: record({ label: textOf, accent_color: textOf }),
  term: readLabel,
});

const readCriteriaFields = record({
  student: optional(record({ name: textOf })),
  criteria_sections: rows(
    record({ title: textOf, rows: rows(record({ id: idOf, label: textOf, percentage: numberOf })) }),
  ),
});
export function readCriteria(sent: unknown) {
  const { student, criteria_sections: sections } = readCriteriaFields(sent);
  if (!student) throw new Error('The answer names no student');
  return { name: student.name, sections };
}
export type BehaviourForm = ValueOf<typeof readCriteria>;

/** Opens the reports of a term that there are: "exam" and "behaviour" are known. */
const readReportType = record({ id: textOf, label: textOf });
export type ReportType = ValueOf<typeof readReportType>;
export const readGuardianHome = record({ terms: rows(readTerm), report_types: rows(readReportType) });

export const readExamReport = record({
  term: record({ label: textOf, report_date: textOf }),
  subjects: rows(record({ subject_id: idOf, subject_name: textOf, percentage: numberOf })),
  average_percentage: numberOf,
  attendance_percentage: numberOf,
});
export type TermExamReport = ValueOf<typeof readExamReport>;

export const readBehaviourReport = record({
  term: readLabel,
  sections: rows(
    record({ id: idOf, title: textOf, items: rows(record({ id: idOf, label: textOf, percentage: numberOf })) }),
  ),
});
