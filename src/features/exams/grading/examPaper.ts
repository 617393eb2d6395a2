import { isSameId } from '@/core/session/ids';
import { findExam } from '../examRules';
import { examService } from '../examService';
import type { ExamsParams } from '../routes';
import { readMaxMarks } from './gradeRules';

/** The exam of one class in one subject, as the school has it: a route's own words may come from anybody. */
export async function getExamPaper({ examId = '', classId = '', subjectId }: NonNullable<ExamsParams['GradeEntry']>) {
  const [exams, { subjects }] = await Promise.all([examService.getExams(), examService.getExamDetail(examId, classId)]);
  const own = subjects.filter((subject) => subject.is_your_subject);
  // Where nobody names a subject, the teacher's first will do.
  const subject = subjectId ? own.find(({ id }) => isSameId(id, subjectId)) : own[0];
  if (!subject) return null;
  const exam = findExam(exams, examId, classId);
  return {
    examId,
    classId,
    subjectId: subject.id,
    /** The teacher has more than this one in the exam. */
    hasOtherSubjects: own.length > 1,
    examTitle: exam?.title,
    className: exam?.class,
    subject: subject.name,
    maxMarks: readMaxMarks(subject.marks),
  };
}
export type ExamPaper = NonNullable<Awaited<ReturnType<typeof getExamPaper>>>;
