import { dataOf, listOf } from '@/core/http/replies';
import type { ApiResponse, RecordId } from '@/core/session/types';
import { plainDate, slashDate } from '@/dates/writtenDates';
import { adminAttendanceService } from '../adminAttendanceService';
import { attendanceService } from '../attendanceService';
import type { PersonnelDay } from '../attendanceTypes';
import { countMarks, findMark, PERSONNEL_MARKS } from '../marks';

export type PersonnelAttendanceEntry = {
  id: RecordId;
  name: string;
  department: string;
  status: (typeof PERSONNEL_MARKS)[number]['name'] | null;
};

export type PersonnelRoster = {
  getDay: (date: string) => Promise<ApiResponse<PersonnelDay>>;
  /** Under which names a reply has this roster's people and their counts; it may hold those of the other one too. */
  listName: 'teachers' | 'staffs' | 'staff';
  countsName: 'stats' | 'summary';
  /** Whoever has no mark is absent. */
  isComplete?: boolean;
  writeDate: (day: string) => string;
  titleKey: string;
  hintKey: string;
  emptyKey: string;
  failureKey: string;
};

const TEACHERS = {
  listName: 'teachers',
  titleKey: 'staff.dashboard.teacherAttendance',
  hintKey: 'staff.attendance.teacherViewOnlyHint',
  emptyKey: 'staff.attendance.noTeachersForDate',
  failureKey: 'staff.attendance.teacherAttendanceLoadFailed',
} as const;
const STAFF = {
  titleKey: 'staff.dashboard.staffAttendance',
  hintKey: 'staff.attendance.viewOnlyHint',
  emptyKey: 'staff.attendance.noStaffForDate',
};

const FOR_STAFF = { countsName: 'stats', writeDate: plainDate } as const;
const FOR_ADMINS = { countsName: 'summary', writeDate: slashDate } as const;

/** The four rosters and in what they differ. */
export const PERSONNEL_ROSTERS = {
  staffTeachers: {
    ...TEACHERS,
    ...FOR_STAFF,
    getDay: attendanceService.getStaffTeachersAttendanceForDate,
  },
  staffStaff: {
    ...STAFF,
    ...FOR_STAFF,
    getDay: attendanceService.getStaffAttendanceRoster,
    listName: 'staffs',
    isComplete: true,
    failureKey: 'staff.attendance.staffRosterLoadFailed',
  },
  adminTeachers: {
    ...TEACHERS,
    ...FOR_ADMINS,
    getDay: adminAttendanceService.getTeacherAttendance,
  },
  adminStaff: {
    ...STAFF,
    ...FOR_ADMINS,
    getDay: adminAttendanceService.getStaffAttendance,
    listName: 'staff',
    failureKey: 'staff.attendance.staffAttendanceLoadFailed',
  },
} satisfies Record<string, PersonnelRoster>;

export async function getPersonnelDay(roster: PersonnelRoster, today: string) {
  const day = await dataOf(roster.getDay(today));
  const people = listOf(day[roster.listName]).map(
    ({ id, name, department, status }): PersonnelAttendanceEntry => ({
      id,
      name: String(name ?? ''),
      department: String(department ?? ''),
      status: findMark(PERSONNEL_MARKS, status)?.name ?? (roster.isComplete ? 'absent' : null),
    }),
  );
  const counted = day[roster.countsName];
  return {
    date: day.date || today,
    isViewOnly: day.view_only !== false,
    people,
    counts:
      typeof counted?.present === 'number'
        ? { present: counted.present, absent: counted.absent ?? 0, late: counted.late ?? 0 }
        : countMarks(
            PERSONNEL_MARKS,
            people.map(({ status }) => status),
          ),
  };
}
