import { isNetworkError } from '@/core/http/apiErrors';
import { confirm, dataOf, listOf } from '@/core/http/replies';
import { isSameId } from '@/core/session/ids';
import { attendanceService } from '../attendanceService';
import type { TeacherAttendanceSubmission } from '../attendanceTypes';

async function isRecorded({ class_id, date, current_period_id, attendance }: TeacherAttendanceSubmission) {
  const { students } = await dataOf(attendanceService.getStudentsForAttendance(class_id, date, current_period_id));
  const recorded = listOf(students);
  return attendance.every((mark) =>
    recorded.some(({ id, status }) => isSameId(id, mark.student_id) && status === mark.status),
  );
}

/** Gives what the school says about the marks, once it has them. */
export async function saveMarks(submission: TeacherAttendanceSubmission): Promise<string | undefined> {
  try {
    return (await confirm(attendanceService.saveAttendance(submission))).message;
  } catch (error) {
    // When the answer to an earlier try was lost, the school has these marks already and refuses to take them again.
    const isSaved = !isNetworkError(error) && (await isRecorded(submission).catch(() => false));
    if (!isSaved) throw error;
  }
}
