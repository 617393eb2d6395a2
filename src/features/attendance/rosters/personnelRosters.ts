import type { ApiResponse, RecordId } from '@/core/session/types';
import { adminAttendanceService } from '../adminAttendanceService';
import { attendanceService } from '../attendanceService';
import type { PersonnelDay } from '../attendanceTypes';
import { countMarks, PERSONNEL_MARKS } from '../marks';

export type PersonnelAttendanceEntry = {
  id: RecordId;
  name: string;
  department: string;
  status: (typeof PERSONNEL_MARKS)[number]['name'] | null;
};

export type PersonnelRoster = {
  viewer: 'staff' | 'admin';
  getDay: (date: string) => Promise<ApiResponse<PersonnelDay>>;
  /** Whoever has no mark is absent, and no list is an empty one. */
  isComplete?: boolean;
  isDateCentred?: boolean;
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
};
const STAFF = {
  titleKey: 'staff.dashboard.staffAttendance',
  hintKey: 'staff.attendance.viewOnlyHint',
  emptyKey: 'staff.attendance.noStaffForDate',
};

/** The four rosters and in what they differ. */
export const PERSONNEL_ROSTERS = {
  staffTeachers: { ...TEACHERS, viewer: 'staff', getDay: attendanceService.getStaffTeachersAttendanceForDate },
  staffStaff: {
    ...STAFF,
    viewer: 'staff',
    getDay: attendanceService.getStaffAttendanceRoster,
    isComplete: true,
    failureKey: 'staff.attendance.staffRosterLoadFailed',
  },
  adminTeachers: {
    ...TEACHERS,
    viewer: 'admin',
    getDay: adminAttendanceService.getTeacherAttendance,
    isDateCentred: true,
  },
  adminStaff: {
    ...STAFF,
    viewer: 'admin',
    getDay: adminAttendanceService.getStaffAttendance,
    failureKey: 'staff.attendance.staffAttendanceLoadFailed',
  },
} satisfies Record<string, PersonnelRoster>;

export async function getPersonnelDay(roster: PersonnelRoster, today: string) {
  const { success, message, data } = await roster.getDay(today);
  const list = data?.teachers ?? data?.staffs ?? data?.staff;
  const rows = roster.isComplete && !Array.isArray(list) ? [] : list;
  if (!success || !data || !Array.isArray(rows)) throw new Error(message);

  const people = rows.map(({ id, name, department, status }): PersonnelAttendanceEntry => {
    const mark = PERSONNEL_MARKS.find((one) => one.name === String(status ?? '').toLowerCase())?.name;
    const otherwise = roster.isComplete ? 'absent' : null;
    return { id, name: name ?? '', department: department ?? '', status: mark ?? otherwise };
  });
  const marks = people.map(({ status }) => status);
  const counted = data.stats ?? data.summary;
  return {
    date: data.date || today,
    isViewOnly: data.view_only !== false,
    people,
    counts:
      typeof counted?.present === 'number'
        ? { present: counted.present, absent: counted.absent ?? 0, late: counted.late ?? 0 }
        : countMarks(PERSONNEL_MARKS, marks),
  };
}
