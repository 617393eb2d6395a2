import { apiPath, client } from '@/core/http/client';
import type { ApiResponse, RecordId } from '@/core/session/types';
import type {
  BehaviourClassStudents,
  BehaviourCriteria,
  ExamReportMarks,
  TeacherReportCardHome,
} from '../reportCardTypes';

export type MarksBody = { students: { student_id: RecordId; mark_percentage: number }[] };
export type CriteriaBody = { criteria: { row_id: RecordId; percentage: number }[] };

const get = async <Data>(path: string): Promise<ApiResponse<Data>> => (await client.get(path)).data;

const examOf = (subjectId: RecordId, termId: RecordId) =>
  apiPath`/teacher/report-card/exam/subjects/${subjectId}/terms/${termId}/students`;
const behaviourOf = (classId: RecordId, termId: RecordId, studentId: RecordId) =>
  apiPath`/teacher/report-card/behaviour/classes/${classId}/terms/${termId}/students/${studentId}`;

/** What teachers report at the end of a term. */
export const reportCardService = {
  getReportCardHome: () => get<TeacherReportCardHome>('/teacher/report-card/home'),

  getExamSubjectTermStudents: (subjectId: RecordId, termId: RecordId) =>
    get<ExamReportMarks>(examOf(subjectId, termId)),
  async submitExamMarks(subjectId: RecordId, termId: RecordId, body: MarksBody): Promise<ApiResponse> {
    // The same marks, taken twice, are the same marks.
    return (await client.post(`${examOf(subjectId, termId)}/marks`, body, { isRepeatable: true })).data;
  },

  getBehaviourClassTermStudents: (classId: RecordId, termId: RecordId) =>
    get<BehaviourClassStudents>(apiPath`/teacher/report-card/behaviour/classes/${classId}/terms/${termId}/students`),
  getBehaviourStudentDetail: (classId: RecordId, termId: RecordId, studentId: RecordId) =>
    get<BehaviourCriteria>(behaviourOf(classId, termId, studentId)),
  async submitBehaviourStudentReport(
    classId: RecordId,
    termId: RecordId,
    studentId: RecordId,
    body: CriteriaBody,
  ): Promise<ApiResponse> {
    return (await client.post(behaviourOf(classId, termId, studentId), body)).data;
  },
};
