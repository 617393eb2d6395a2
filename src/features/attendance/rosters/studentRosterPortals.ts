import type { MarkSize } from '@/components/MarkCircles';
import { isSameId } from '@/core/session/ids';
import type { ApiResponse, RecordId } from '@/core/session/types';
import { adminAttendanceService } from '../adminAttendanceService';
import { attendanceService } from '../attendanceService';
import {
  type ChangedClass,
  type ClassEntry,
  classEntry,
  type StudentEntry,
  studentEntries,
} from './studentRosterRules';

/** `date` is the server's day. */
type RosterDay = { date: string; classes: ClassEntry[] };
type ClassRoster = { date?: string; students: StudentEntry[] };

/** Whose students are marked, by which requests, and how the screen lets them be marked. */
export type StudentRosterPortal = {
  getDay: (today: string) => Promise<RosterDay>;
  /** Without it the whole day is loaded again when a class has been saved. */
  getClass?: (classId: RecordId, today: string) => Promise<ClassRoster>;
  submit: (changed: ChangedClass, today: string) => Promise<ApiResponse>;
  loadFailedKey: string;
  /** Date, counts and search stay in place above the list. */
  hasFixedTop: boolean;
  markSize: MarkSize;
};

async function getStaffClass(classId: RecordId, today: string): Promise<ClassRoster> {
  const { success, data } = await attendanceService.getStaffStudentsAttendanceForClass(classId, today);
  return { date: data?.date, students: studentEntries(classId, success ? data?.students : []) };
}

export const STAFF_ROSTERS: StudentRosterPortal = {
  async getDay(today) {
    const { success, message, data } = await attendanceService.getStaffStudentAttendanceClasses(today);
    if (!success || !Array.isArray(data?.classes)) throw new Error(message);
    const rosters = await Promise.all(data.classes.map(({ id }) => getStaffClass(id, today)));
    return {
      date: [today, data.date, ...rosters.map(({ date }) => date)].filter(Boolean).at(-1) ?? today,
      classes: data.classes.map((one, index) => ({ ...classEntry(one), students: rosters[index]?.students ?? [] })),
    };
  },
  getClass: getStaffClass,
  submit: ({ id, marks }, today) =>
    attendanceService.submitStaffStudentsAttendance({ date: today, class_id: id, attendance: marks }),
  loadFailedKey: 'staff.attendance.studentClassesLoadFailed',
  hasFixedTop: true,
  markSize: 30,
};

export const ADMIN_ROSTERS: StudentRosterPortal = {
  async getDay(today) {
    const { success, message, data } = await adminAttendanceService.getStudentAttendance(today);
    if (!success || !Array.isArray(data?.classes)) throw new Error(message);
    return { date: data.date || today, classes: data.classes.map(classEntry) };
  },
  submit: ({ id, marks }, today) =>
    adminAttendanceService.submitStudentAttendanceForClass(id, { date: today, records: marks }),
  loadFailedKey: 'staff.attendance.studentClassesLoadFailed',
  hasFixedTop: false,
  markSize: 44,
};

/** One class alone. Some notifications name it by its id only. */
export const oneClassRoster = (classId: RecordId, givenName: string): StudentRosterPortal => ({
  ...STAFF_ROSTERS,
  async getDay(today) {
    const [{ success, message, data }, name] = await Promise.all([
      attendanceService.getStaffStudentsAttendanceForClass(classId, today),
      givenName || findClassName(classId, today).catch(() => ''),
    ]);
    if (!success || !Array.isArray(data?.students)) throw new Error(message);
    return { date: data.date || today, classes: [classEntry({ id: classId, name, students: data.students })] };
  },
  loadFailedKey: 'staff.attendance.studentsLoadFailed',
  markSize: 44,
});

async function findClassName(classId: RecordId, today: string): Promise<string> {
  const { data } = await attendanceService.getStaffStudentAttendanceClasses(today);
  return data?.classes?.find(({ id }) => isSameId(id, classId))?.name ?? '';
}
