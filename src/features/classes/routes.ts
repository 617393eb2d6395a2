import type { Sent } from '@/core/reading/readers';
import { defineRoutes, LIGHT_BLUE } from '@/routing/defineRoutes';
import { type ClassCard, readClassCard, readStudentCard, type StudentCard } from './classTypes';
import { ClassInfoScreen } from './guardian/ClassInfoScreen';
import { ProfileScreen } from './guardian/ProfileScreen';
import { AdminClassDetailScreen, ClassDetailScreen } from './school/ClassDetailScreen';
import { AdminClassesScreen, MyClassesScreen } from './school/ClassListScreen';
import type { ClassTab } from './school/classTabs';
import { StudentProfileScreen } from './student/StudentProfileScreen';

export type ClassesParams = {
  ClassInfo: undefined;
  Profile: undefined;
  MyClasses: undefined;
  ClassDetail: { classData?: Sent<ClassCard>; initialTab?: ClassTab } | undefined;
  StudentProfile: { student?: Sent<StudentCard>; classData?: Sent<ClassCard> } | undefined;
  AdminClasses: undefined;
  AdminClassDetail: { classData?: Sent<ClassCard> } | undefined;
};

const classIdOf = (params: ClassesParams['ClassDetail']) => String(readClassCard(params?.classData).id);

export const classRoutes = defineRoutes<ClassesParams>({
  ClassInfo: { getComponent: () => ClassInfoScreen, cardColor: LIGHT_BLUE },
  Profile: { getComponent: () => ProfileScreen, cardColor: LIGHT_BLUE },
  MyClasses: { getComponent: () => MyClassesScreen, cardColor: LIGHT_BLUE },
  ClassDetail: { getComponent: () => ClassDetailScreen, getId: classIdOf, cardColor: LIGHT_BLUE },
  StudentProfile: {
    getComponent: () => StudentProfileScreen,
    getId: (params) => String(readStudentCard(params?.student).id),
    cardColor: LIGHT_BLUE,
  },
  AdminClasses: { getComponent: () => AdminClassesScreen, cardColor: LIGHT_BLUE },
  AdminClassDetail: { getComponent: () => AdminClassDetailScreen, getId: classIdOf, cardColor: LIGHT_BLUE },
});
