import { classTimetableService } from '@/features/timetables/classWeek/classTimetableService';
import { adminClassService, classService } from '../classService';
import type { ClassSummary } from '../classTypes';
import { hexColorOf, paleColorOf } from '../shared/classColors';

const paleColorOfClass = ({ grade_color: color }: ClassSummary) => {
  const hexColor = hexColorOf(color);
  return hexColor && paleColorOf(hexColor);
};

/** In what the classes differ for teachers and administrators. */
export const CLASS_PORTALS = {
  teacher: {
    service: classService,
    getTimetable: classTimetableService.getForTeacher,
    toRoom: (room?: unknown) => String(room ?? '').trim(),
    detailRoute: 'ClassDetail',
    titleKey: 'myClasses.title',
    emptyKey: 'myClasses.noClasses',
    hasEmptyIcon: true,
    toPaleColor: paleColorOfClass,
    toTotal: (sent: unknown, counted: number) => (sent as number | undefined) ?? counted,
    /** Each tab loads whenever it is shown; otherwise all load when the class is opened, and keep what they have. */
    loadsOnEachVisit: true,
    /** Students open a sheet, where one of them can be made the class leader. */
    opensStudents: true,
    listsTeachersWithoutSubject: false,
  },
  admin: {
    service: adminClassService,
    getTimetable: classTimetableService.getForAdmin,
    toRoom: (room?: unknown) => String(room ?? ''),
    detailRoute: 'AdminClassDetail',
    titleKey: 'admin.academic.classesLabel',
    emptyKey: 'common.noData',
    hasEmptyIcon: false,
    toPaleColor(schoolClass: ClassSummary) {
      const isPlainHex = /^#?[\da-f]{6}$/i.test(schoolClass.grade_color ?? '');
      return schoolClass.grade_bg_color?.trim() || (isPlainHex ? paleColorOfClass(schoolClass) : undefined);
    },
    toTotal: (sent: unknown, counted: number) => (typeof sent === 'number' ? sent : counted),
    loadsOnEachVisit: false,
    opensStudents: false,
    listsTeachersWithoutSubject: true,
  },
} as const;

export type ClassPortal = (typeof CLASS_PORTALS)[keyof typeof CLASS_PORTALS];
