import type { RecordId } from '@/core/session/types';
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
  getDay: (date: string) => Promise<PersonnelDay>;
  /** Whoever has no mark is absent. */
  isComplete?: boolean;
  writeDate: (day: string) => string;
  titleKey: string;
  hintKey: string;
  emptyKey: string;
  failureKey: string;
};

const TEACHERS = {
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

/** The four rosters and in what they differ. */
export const PERSONNEL_ROSTERS = {
  staffTeachers: {
    ...TEACHERS,
    writeDate: plainDate,
    getDay: attendanceService.getStaffTeachersAttendanceForDate,
  },
  staffStaff: {
    ...STAFF,
    writeDate: plainDate,
    getDay: attendanceService.getStaffAttendanceRoster,
    isComplete: true,
    failureKey: 'staff.attendance.staffRosterLoadFailed',
  },
  adminTeachers: {
    ...TEACHERS,
    writeDate: slashDate,
    getDay: adminAttendanceService.getTeacherAttendance,
  },
  adminStaff: {
    ...STAFF,
    writeDate: slashDate,
    getDay: adminAttendanceService.getStaffAttendance,
    failureKey: 'staff.attendance.staffAttendanceLoadFailed',
  },
} satisfies Record<string, PersonnelRoster>;

export async function getPersonnelDay(roster: PersonnelRoster, today: string) {
  const day = await roster.getDay(today);
  const people = day.people.map(
    ({ status, ...person }): PersonnelAttendanceEntry => ({
      ...person,
      status: findMark(PERSONNEL_MARKS, status)?.name ?? (roster.isComplete ? 'absent' : null),
    }),
  );
  const { present, absent = 0, late = 0 } = day.counts;
  return {
    date: day.date || today,
    isViewOnly: day.view_only !== false,
    people,
    counts:
      present === undefined
        ? countMarks(
            PERSONNEL_MARKS,
            people.map(({ status }) => status),
          )
        : { present, absent, late },
  };
}
