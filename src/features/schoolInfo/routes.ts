import { comingSoon } from '@/navigation/comingSoon';
import { DARK, defineRoutes, LIGHT_BLUE } from '@/navigation/defineRoutes';

export type SchoolInfoParams = {
  SchoolInfo: undefined;
  TeacherSchoolInfo: undefined;
  StaffSchoolInfo: undefined;
  AdminSchoolInfo: undefined;
};

export const schoolInfoRoutes = defineRoutes<SchoolInfoParams>({
  SchoolInfo: comingSoon('utilities.schoolInfo', LIGHT_BLUE),
  TeacherSchoolInfo: comingSoon('utilities.schoolInfo', '#000000'),
  StaffSchoolInfo: comingSoon('utilities.schoolInfo', DARK),
  AdminSchoolInfo: comingSoon('utilities.schoolInfo', DARK),
});
