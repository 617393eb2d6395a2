import { deliver } from '@/core/http/deliver';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { attendanceService } from '../attendanceService';
import type { TeacherAttendanceSubmission } from '../attendanceTypes';

async function isRecorded({ class_id, date, current_period_id, attendance }: TeacherAttendanceSubmission) {
  const { students } = await attendanceService.getStudentsForAttendance(class_id, date, current_period_id);
  return attendance.every((mark) =>
    students.some(({ id, status }) => isSameId(id, mark.student_id) && status.toLowerCase() === mark.status),
  );
}

export const lessonKey = (classId: RecordId | undefined, periodId: RecordId | undefined, date: string) =>
  `lesson marks/${classId}/${periodId}/${date}`;

/** The school takes the marks of a lesson once. */
export function saveMarks(submission: TeacherAttendanceSubmission) {
  const { class_id: classId, current_period_id: periodId, date } = submission;
  return deliver({
    key: lessonKey(classId, periodId, date),
    content: submission,
    isSingle: true,
    send: () => attendanceService.saveAttendance(submission),
    isDone: isRecorded,
  });
}
