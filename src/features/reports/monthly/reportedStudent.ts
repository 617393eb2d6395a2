import { isPicture } from '@/components/fullUrl';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import type { AcademicReportStudent } from '../academicReportTypes';
import type { ReportedStudent } from '../shared/MonthPage';

export const toReportedStudent = ({ name, roll_no, gender, avatar }: AcademicReportStudent): ReportedStudent => ({
  studentName: name,
  rollNo: roll_no,
  gender,
  avatarUrl: isPicture(avatar) ? avatar : undefined,
});

export function findReportedStudent({ students }: { students: AcademicReportStudent[] }, studentId: RecordId) {
  const student = students.find(({ id }) => isSameId(id, studentId));
  return student ? toReportedStudent(student) : null;
}
