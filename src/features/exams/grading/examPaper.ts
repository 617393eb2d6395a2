import { isCancel } from 'axios';
import { isSilent } from '@/core/http/apiErrors';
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

/** Other classes may be a colleague's: what the school refuses to show of them holds nobody up. */
const noneIfRefused = (error: unknown) => {
  if (isCancel(error) || isSilent(error)) throw error;
  return [];
};

/**
 * Another class or subject of the exam in which some of the teacher's students have marks and some have none. Where nobody has
 * any yet, the school itself keeps the exam open.
 */
export async function findHalfMarked({ examId, classId, subjectId }: ExamPaper) {
  const exams = await examService.getExams();
  for (const { id, class_id: otherClassId, class: className, is_your_subject: isOwn } of exams) {
    if (!isSameId(id, examId) || !otherClassId || isOwn === false) continue;
    const own = await getOwnSubjects(examId, otherClassId).catch(noneIfRefused);
    for (const subject of own) {
      if (isSameId(otherClassId, classId) && isSameId(subject.id, subjectId)) continue;
      const sheet = { examId, classId: otherClassId, subjectId: own.length > 1 ? subject.id : undefined };
      const students = await examService.getExamStudents(sheet).catch(noneIfRefused);
      const open = students.filter((student) => student.can_grade !== false);
      const marked = open.filter((student) => student.current_score !== undefined);
      if (marked.length === 0 || marked.length === open.length) continue;
      return {
        name: [className, subject.name].filter(Boolean).join(', '),
        missing: open.length - marked.length,
        /** Else all marks are the office's, and the teacher has yet to begin. */
        isBegun: marked.some((student) => student.graded_by !== 'admin'),
      };
    }
  }
}
