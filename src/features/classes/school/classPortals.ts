import { adminClassService, classService } from '../classService';
import type { ClassSummary } from '../classTypes';
import { paleColorOf } from '../shared/classColors';

const paleColorOfClass = ({ grade_color: color }: ClassSummary) => (color ? paleColorOf(color) : '');

/** In what the classes differ for teachers and administrators. */
export const CLASS_PORTALS = {
  teacher: {
    role: 'teacher',
    service: classService,
    detailRoute: 'ClassDetail',
    titleKey: 'myClasses.title',
    emptyKey: 'myClasses.noClasses',
    hasEmptyIcon: true,
    toPaleColor: paleColorOfClass,
    /** Each tab loads whenever it is shown; otherwise all load when the class is opened, and keep what they have. */
    loadsOnEachVisit: true,
    /** Students open a sheet, where one of them can be made the class leader. */
    opensStudents: true,
    listsTeachersWithoutSubject: false,
  },
  admin: {
    role: 'admin',
    service: adminClassService,
    detailRoute: 'AdminClassDetail',
    titleKey: 'admin.academic.classesLabel',
    emptyKey: 'common.noData',
    hasEmptyIcon: false,
    toPaleColor: (schoolClass: ClassSummary) => schoolClass.grade_bg_color || paleColorOfClass(schoolClass),
    loadsOnEachVisit: false,
    opensStudents: false,
    listsTeachersWithoutSubject: true,
  },
} as const;

export type ClassPortal = (typeof CLASS_PORTALS)[keyof typeof CLASS_PORTALS];
