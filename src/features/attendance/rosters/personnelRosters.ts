import type { ApiResponse, RecordId } from '@/core/types';
import { adminAttendanceService } from '../adminAttendanceService';
import { attendanceService } from '../attendanceService';
import type { PersonnelCounts, PersonnelRow } from '../attendanceTypes';
import { PERSONNEL_MARKS } from '../marks';

export type PersonnelMark = (typeof PERSONNEL_MARKS)[number]['name'];
export type PersonnelAttendanceEntry = {
  id: RecordId;
  name: string;
  department: string;
  status: PersonnelMark | null;
};
export type AttendanceCounts = Record<PersonnelMark, number>;
export type PersonnelDay = {
  date: string;
  isViewOnly: boolean;
  people: PersonnelAttendanceEntry[];
  counts: AttendanceCounts;
};

type ListName = 'teachers' | 'staffs' | 'staff';
type CountsName = 'stats' | 'summary';
type PersonnelReply = ApiResponse<
  { date?: string; view_only?: boolean } & Partial<
    Record<ListName, PersonnelRow[]> & Record<CountsName, PersonnelCounts>
  >
>;

const TEACHERS = {
  titleKey: 'staff.dashboard.teacherAttendance',
  hintKey: 'staff.attendance.teacherViewOnlyHint',
  emptyKey: 'staff.attendance.noTeachersForDate',
  failureKey: 'staff.attendance.teacherAttendanceLoadFailed',
  listName: 'teachers',
} as const;
const STAFF = {
  titleKey: 'staff.dashboard.staffAttendance',
  hintKey: 'staff.attendance.viewOnlyHint',
  emptyKey: 'staff.attendance.noStaffForDate',
} as const;

export type PersonnelRoster = {
  getDay: (date: string) => Promise<PersonnelReply>;
  listName: ListName;
  countsName: CountsName;
  titleKey: string;
  hintKey: string;
  emptyKey: string;
  failureKey: string;
  /** The office's list of itself: whoever has no mark is absent, and no list is an empty one. */
  isComplete?: boolean;
  viewer: 'staff' | 'admin';
  isDateCentred?: boolean;
};

/** The four rosters and in what they differ. */
export const PERSONNEL_ROSTERS = {
  staffTeachers: {
    ...TEACHERS,
    getDay: attendanceService.getStaffTeachersAttendanceForDate,
    countsName: 'stats',
    viewer: 'staff',
  },
  staffStaff: {
    ...STAFF,
    getDay: attendanceService.getStaffAttendanceRoster,
    listName: 'staffs',
    countsName: 'stats',
    failureKey: 'staff.attendance.staffRosterLoadFailed',
    isComplete: true,
    viewer: 'staff',
  },
  adminTeachers: {
    ...TEACHERS,
    getDay: adminAttendanceService.getTeacherAttendance,
    countsName: 'summary',
    viewer: 'admin',
    isDateCentred: true,
  },
  adminStaff: {
    ...STAFF,
    getDay: adminAttendanceService.getStaffAttendance,
    listName: 'staff',
    countsName: 'summary',
    failureKey: 'staff.attendance.staffAttendanceLoadFailed',
    viewer: 'admin',
  },
} satisfies Record<string, PersonnelRoster>;

const countPeople = (people: PersonnelAttendanceEntry[]): AttendanceCounts => {
  const countOf = (mark: PersonnelMark) => people.filter(({ status }) => status === mark).length;
  return { present: countOf('present'), absent: countOf('absent'), late: countOf('late') };
};

export async function getPersonnelDay(roster: PersonnelRoster, today: string): Promise<PersonnelDay> {
  const { success, message, data } = await roster.getDay(today);
  const rows = data?.[roster.listName];
  if (!success || !data || !(Array.isArray(rows) || roster.isComplete)) throw new Error(message);

  const people = (Array.isArray(rows) ? rows : []).map(({ id, name, department, status }) => {
    const mark = PERSONNEL_MARKS.find((one) => one.name === String(status ?? '').toLowerCase())?.name;
    const otherwise = roster.isComplete ? 'absent' : null;
    return { id, name: name ?? '', department: department ?? '', status: mark ?? otherwise };
  });
  const counted = data[roster.countsName];
  return {
    date: data.date || today,
    isViewOnly: data.view_only !== false,
    people,
    counts:
      typeof counted?.present === 'number'
        ? { present: counted.present, absent: counted.absent ?? 0, late: counted.late ?? 0 }
        : countPeople(people),
  };
}
