import { ExplainedError } from '@/core/http/apiErrors';
import { isSameId } from '@/core/session/ids';
import type { ApiResponse, RecordId } from '@/core/session/types';
import { adminAttendanceService } from '../adminAttendanceService';
import { attendanceService } from '../attendanceService';
import { type ChangedClass, classEntry, type RosterDay, type StudentEntry, studentEntries } from './studentRosterRules';

type ClassRoster = { date?: string; students: StudentEntry[] };

/** Whose students are marked, and by which requests. */
export type StudentRosterPortal = {
  getDay: (today: string) => Promise<RosterDay>;
  /** Without it the whole day is loaded again when a class has been saved. */
  getClass?: (classId: RecordId, today: string) => Promise<ClassRoster>;
  submit: (changed: ChangedClass, today: string) => Promise<ApiResponse>;
  loadFailedKey: string;
};

/** A class whose students the school refuses to name has nobody to mark; the others can still be marked. */
function nobodyIfRefused(error: unknown) {
  if (!(error instanceof ExplainedError)) throw error;
  return { date: '', students: [] };
}

export const STAFF_ROSTERS: StudentRosterPortal = {
  async getDay(today) {
    const { date, classes } = await attendanceService.getStaffStudentAttendanceClasses(today);
    const rosters = await Promise.all(
      classes.map(({ id }) => attendanceService.getStaffStudentsAttendanceForClass(id, today).catch(nobodyIfRefused)),
    );
    return {
      date: [today, date, ...rosters.map((roster) => roster.date)].filter(Boolean).at(-1) ?? today,
      classes: classes.map((one, index) => classEntry({ ...one, students: rosters[index]?.students ?? [] })),
    };
  },
  async getClass(classId, today) {
    const { date, students } = await attendanceService.getStaffStudentsAttendanceForClass(classId, today);
    return { date, students: studentEntries(classId, students) };
  },
  submit: ({ id, marks }, today) =>
    attendanceService.submitStaffStudentsAttendance({ date: today, class_id: id, attendance: marks }),
  loadFailedKey: 'staff.attendance.studentClassesLoadFailed',
};

export const ADMIN_ROSTERS: StudentRosterPortal = {
  async getDay(today) {
    const { date, classes } = await adminAttendanceService.getStudentAttendance(today);
    return { date: date || today, classes: classes.map(classEntry) };
  },
  submit: ({ id, marks }, today) =>
    adminAttendanceService.submitStudentAttendanceForClass(id, { date: today, records: marks }),
  loadFailedKey: 'staff.attendance.studentClassesLoadFailed',
};

/** One class alone. Some notifications name it by its id only. */
export const oneClassRoster = (classId: RecordId, givenName: string): StudentRosterPortal => ({
  ...STAFF_ROSTERS,
  async getDay(today) {
    const [{ date, students }, name] = await Promise.all([
      attendanceService.getStaffStudentsAttendanceForClass(classId, today),
      givenName || findClassName(classId, today).catch(() => ''),
    ]);
    return { date: date || today, classes: [classEntry({ id: classId, name, students })] };
  },
  loadFailedKey: 'staff.attendance.studentsLoadFailed',
});

async function findClassName(classId: RecordId, today: string): Promise<string> {
  const { classes } = await attendanceService.getStaffStudentAttendanceClasses(today);
  return classes.find(({ id }) => isSameId(id, classId))?.name ?? '';
}
