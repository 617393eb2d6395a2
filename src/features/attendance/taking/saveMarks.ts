import { ExplainedError } from '@/core/http/apiErrors';
import { deliver } from '@/core/http/deliver';
import { look } from '@/core/http/look';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { i18n } from '@/i18n/i18n';
import { attendanceService } from '../attendanceService';
import type { AttendanceStudent, TeacherAttendanceSubmission } from '../attendanceTypes';
import { isOnLeave, isRecorded } from './takingRules';

const getLesson = ({ class_id, date, current_period_id }: TeacherAttendanceSubmission) =>
  attendanceService.getStudentsForAttendance(class_id, date, current_period_id);

const holdsMarks = (students: AttendanceStudent[], { attendance }: TeacherAttendanceSubmission) =>
  attendance.every((mark) =>
    students.some(({ id, status }) => isSameId(id, mark.student_id) && status.toLowerCase() === mark.status),
  );

export const lessonKey = (classId: RecordId | undefined, periodId: RecordId | undefined, date: string) =>
  `lesson marks/${classId}/${periodId}/${date}`;

/**
 * A lesson is marked once: whoever comes second is told so. Nothing is sent either when the office has put somebody on leave
 * of whom the teacher does not know it yet; `onLeave` are those of whom she does.
 */
export function saveMarks(submission: TeacherAttendanceSubmission, onLeave: { id: RecordId }[]) {
  const { class_id: classId, current_period_id: periodId, date } = submission;
  return deliver({
    key: lessonKey(classId, periodId, date),
    content: submission,
    isSingle: true,
    async send() {
      // Sent all the same, they would take the place of a colleague's.
      const lesson = await look(getLesson(submission));
      if (lesson && isRecorded(lesson)) {
        if (holdsMarks(lesson.students, submission)) return { success: true };
        throw new ExplainedError(i18n.t('screens.attendanceAlreadyRecorded'));
      }
      const isNews = (student: AttendanceStudent) => !onLeave.some(({ id }) => isSameId(id, student.id));
      const newLeaves = lesson?.students.filter(isOnLeave).filter(isNews) ?? [];
      if (newLeaves.length > 0) {
        const names = newLeaves.map(({ name }) => name).join(', ');
        throw new ExplainedError(`${i18n.t('screens.nowOnLeave')}\n${names}`);
      }
      return attendanceService.saveAttendance(submission);
    },
    isDone: async (sent) => holdsMarks((await getLesson(sent)).students, sent),
  });
}
