import type { RecordId } from '@/core/session/types';

export type ReportTerm = { id: RecordId; label?: string; subtitle?: string };

export type ExamReportSubject = {
  id: RecordId;
  name?: string;
  class_label?: string;
  icon_color?: string | null;
  related_term?: (ReportTerm | null)[] | null;
};
export type BehaviourReportClass = {
  id: RecordId;
  grade?: string;
  section?: string;
  class_teacher_name?: string | null;
  accent_color?: string | null;
  related_term?: (ReportTerm | null)[] | null;
};
export type TeacherReportCardHome = {
  exam_report_subjects?: ExamReportSubject[] | null;
  behaviour_report_classes?: BehaviourReportClass[] | null;
};

export type ExamMark = { id: RecordId; name?: string; roll_no?: RecordId; mark_percentage?: number | null };
export type ExamReportMarks = {
  students?: ExamMark[] | null;
  subject?: { name?: string; icon_color?: string | null } | null;
  term?: { label?: string } | null;
};

export type BehaviourStudent = { id: RecordId; name?: string; roll_no?: RecordId; gender?: string };
export type BehaviourClassStudents = {
  students?: BehaviourStudent[] | null;
  class?: { label?: string; accent_color?: string | null } | null;
  term?: { label?: string } | null;
};

export type BehaviourCriterion = { id: RecordId; label?: string; percentage?: number | null };
export type BehaviourSection = { id: RecordId; title?: string; rows: BehaviourCriterion[] };
export type BehaviourCriteria = { student?: { name?: string } | null; criteria_sections?: BehaviourSection[] | null };

/** Opens the reports of a term that there are: "exam" and "behaviour" are known. */
export type ReportType = { id: string; label?: string };
export type GuardianReportCardHome = { terms?: ReportTerm[] | null; report_types?: ReportType[] | null };

export type TermExamReport = {
  term?: { label?: string; report_date?: string | null } | null;
  subjects?: { subject_id: RecordId; subject_name?: string; percentage?: number | null }[] | null;
  average_percentage?: number | null;
  attendance_percentage?: number | null;
};
export type TermBehaviourReport = {
  term?: { label?: string } | null;
  sections?:
    | { id: RecordId; title?: string; items?: { id: RecordId; label?: string; percentage?: number | null }[] | null }[]
    | null;
};
