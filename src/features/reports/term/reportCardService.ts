import { apiPath } from '@/core/http/apiPath';
import { ask, post } from '@/core/http/ask';
import type { RecordId } from '@/core/session/types';
import { type ExamMark, readBehaviourStudents, readCriteria, readExamMarks, readTeacherHome } from '../reportCardTypes';

export type SentCriterion = { row_id: RecordId; percentage: number };

const examOf = (subjectId: RecordId, termId: RecordId) =>
  apiPath`/teacher/report-card/exam/subjects/${subjectId}/terms/${termId}/students`;
const behaviourOf = (classId: RecordId, termId: RecordId, studentId: RecordId) =>
  apiPath`/teacher/report-card/behaviour/classes/${classId}/terms/${termId}/students/${studentId}`;

/** What teachers report at the end of a term. */
export const reportCardService = {
  getReportCardHome: () => ask('/teacher/report-card/home', readTeacherHome),

  getExamSubjectTermStudents: (subjectId: RecordId, termId: RecordId) => ask(examOf(subjectId, termId), readExamMarks),
  submitExamMarks: (subjectId: RecordId, termId: RecordId, marks: ExamMark[]) =>
    post(`${examOf(subjectId, termId)}/marks`, {
      students: marks.map(({ id, mark_percentage }) => ({ student_id: id, mark_percentage })),
    }),

  getBehaviourClassTermStudents: (classId: RecordId, termId: RecordId) =>
    ask(apiPath`/teacher/report-card/behaviour/classes/${classId}/terms/${termId}/students`, readBehaviourStudents),
  getBehaviourStudentDetail: (classId: RecordId, termId: RecordId, studentId: RecordId) =>
    ask(behaviourOf(classId, termId, studentId), readCriteria),
  submitBehaviourStudentReport: (classId: RecordId, termId: RecordId, studentId: RecordId, criteria: SentCriterion[]) =>
    post(behaviourOf(classId, termId, studentId), { criteria }),
};
