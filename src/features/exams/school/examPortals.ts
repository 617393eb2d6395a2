import { dataOf, listOf } from '@/core/http/replies';
import { adminExamService, examService } from '../examService';
import type { ExamSubject, ExamSubjectResult, ExamSummary } from '../examTypes';
import { gradeDrafts } from '../grading/gradeDrafts';
import { rowsOf } from '../rowsOf';

type SchoolExamService = Pick<typeof adminExamService, 'getExams' | 'getExamDetail' | 'getExamResults'>;

export type ExamPortal = {
  service: SchoolExamService;
  /** Teachers go on from an exam to its marks and its detailed results. */
  isReadOnly: boolean;
};

/** In what teachers and administrators differ when they look at the school's exams. */
export const EXAM_PORTALS = {
  teacher: { service: examService, isReadOnly: false },
  admin: { service: adminExamService, isReadOnly: true },
} satisfies Record<string, ExamPortal>;

export const getExams = async ({ service }: ExamPortal): Promise<ExamSummary[]> =>
  rowsOf((await dataOf(service.getExams())).exams);

export type ExamContent = { classId: ExamSummary['class_id']; subjects: ExamSubject[] };

export async function getSubjects({ service }: ExamPortal, exam: ExamSummary): Promise<ExamContent> {
  const detail = await dataOf(service.getExamDetail(exam.id, exam.class_id ?? ''));
  return { classId: detail.class?.id ?? exam.class_id, subjects: listOf(detail.subjects) };
}

export async function getResults({ service, isReadOnly }: ExamPortal, exam: ExamSummary): Promise<ExamSubjectResult[]> {
  const reply = await service.getExamResults(exam.id);
  // Nothing that was typed for it can be sent any more.
  if (!isReadOnly && exam.class_id) await gradeDrafts.forget(exam.id, exam.class_id);
  return listOf((await dataOf(reply)).subjects);
}
