import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { findExam } from '../examRules';
import { examService } from '../examService';
import type { ExamsParams } from '../routes';
import { readMaxMarks } from './gradeRules';

const getOwnSubjects = async (examId: RecordId, classId: RecordId) =>
  (await examService.getExamDetail(examId, classId)).subjects.filter((subject) => subject.is_your_subject);

/** The exam of one class in one subject, as the school has it: a route's own words may come from anybody. */
export async function getExamPaper({ examId = '', classId = '', subjectId }: NonNullable<ExamsParams['GradeEntry']>) {
  const [exams, own] = await Promise.all([examService.getExams(), getOwnSubjects(examId, classId)]);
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

/**
 * Whether the teacher has begun to give marks in another class or subject of the exam, and some are missing there. Where there
 * are none yet, the school itself keeps the exam open.
 */
export async function isHalfMarkedElsewhere({ examId, classId, subjectId }: ExamPaper): Promise<boolean> {
  const exams = await examService.getExams();
  for (const { id, class_id: otherClassId, is_your_subject: isOwn } of exams) {
    if (!isSameId(id, examId) || !otherClassId || isOwn === false) continue;
    const own = await getOwnSubjects(examId, otherClassId);
    for (const subject of own) {
      if (isSameId(otherClassId, classId) && isSameId(subject.id, subjectId)) continue;
      const sheet = { examId, classId: otherClassId, subjectId: own.length > 1 ? subject.id : undefined };
      const students = await examService.getExamStudents(sheet);
      const open = students.filter((student) => student.can_grade !== false);
      const missing = open.filter((student) => student.current_score === undefined);
      if (missing.length > 0 && missing.length < open.length) return true;
    }
  }
  return false;
}
