import { ExplainedError } from '@/core/http/apiErrors';
import { isSameId } from '@/core/session/ids';
import type { ApiResponse, RecordId } from '@/core/session/types';
import { adminAttendanceService } from '../adminAttendanceService';
import { attendanceService } from '../attendanceService';
import { type ChangedClass, classEntry, type RosterDay, type StudentEntry, studentEntries } from './studentRosterRules';

/** Whose students are marked, and by which requests. */
export type StudentRosterPortal = {
  /** The classes of the day, with the students of the open one, or of as many as the school names at once. */
  getDay: (today: string, openClassId?: string) => Promise<RosterDay>;
  getStudents: (classId: RecordId, today: string) => Promise<StudentEntry[]>;
  submit: (changed: ChangedClass, today: string) => Promise<ApiResponse>;
  loadFailedKey: string;
};

/** A class whose students the school refuses to name has nobody to mark; the others can still be marked. */
export function nobodyIfRefused(error: unknown): StudentEntry[] {
  if (!(error instanceof ExplainedError)) throw error;
  return [];
}

export const STAFF_ROSTERS: StudentRosterPortal = {
  async getDay(today, openClassId) {
    const [{ date, classes }, open] = await Promise.all([
      attendanceService.getStaffStudentAttendanceClasses(today),
      openClassId && attendanceService.getStaffStudentsAttendanceForClass(openClassId, today).catch(() => undefined),
    ]);
    const studentsOf = (id: RecordId) => (open && isSameId(id, openClassId) ? open.students : undefined);
    return { date: date || today, classes: classes.map((one) => classEntry({ ...one, students: studentsOf(one.id) })) };
  },
  async getStudents(classId, today) {
    const { students } = await attendanceService.getStaffStudentsAttendanceForClass(classId, today);
    return studentEntries(classId, students);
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
  async getStudents(classId, today) {
    const { classes } = await ADMIN_ROSTERS.getDay(today);
    return classes.find(({ id }) => isSameId(id, classId))?.students ?? [];
  },
  submit: ({ id, marks }, today) =>
    adminAttendanceService.submitStudentAttendanceForClass(id, { date: today, records: marks }),
  loadFailedKey: 'staff.attendance.studentClassesLoadFailed',
};

/** One class alone. Some notifications name it by its id only, and anybody may have written the name in the others. */
export const oneClassRoster = (classId: RecordId, givenName: string): StudentRosterPortal => ({
  ...STAFF_ROSTERS,
  async getDay(today) {
    const [{ date, students }, name] = await Promise.all([
      attendanceService.getStaffStudentsAttendanceForClass(classId, today),
      findClassName(classId, today).catch(() => ''),
    ]);
    return { date: date || today, classes: [classEntry({ id: classId, name: name || givenName, students })] };
  },
  loadFailedKey: 'staff.attendance.studentsLoadFailed',
});

async function findClassName(classId: RecordId, today: string): Promise<string> {
  const { classes } = await attendanceService.getStaffStudentAttendanceClasses(today);
  return classes.find(({ id }) => isSameId(id, classId))?.name ?? '';
}
