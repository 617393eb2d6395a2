import { DARK, defineRoutes, LIGHT_BLUE } from '@/routing/defineRoutes';
import {
  AdminSchoolInfoScreen,
  GuardianSchoolInfoScreen,
  StaffSchoolInfoScreen,
  TeacherSchoolInfoScreen,
} from './SchoolInfoScreen';

export type SchoolInfoParams = {
  SchoolInfo: undefined;
  TeacherSchoolInfo: undefined;
  StaffSchoolInfo: undefined;
  AdminSchoolInfo: undefined;
};

export const schoolInfoRoutes = defineRoutes<SchoolInfoParams>({
  SchoolInfo: { getComponent: () => GuardianSchoolInfoScreen, cardColor: LIGHT_BLUE },
  TeacherSchoolInfo: { getComponent: () => TeacherSchoolInfoScreen, cardColor: '#000000' },
  StaffSchoolInfo: { getComponent: () => StaffSchoolInfoScreen, cardColor: DARK },
  AdminSchoolInfo: { getComponent: () => AdminSchoolInfoScreen, cardColor: DARK },
});
