import { TakeAttendanceScreen } from '@/features/attendance/taking/TakeAttendanceScreen';
import { DashboardScreen } from '@/features/home/DashboardScreen';
import type { RouteDefinition } from '../defineRoutes';
import { AcademicScreen, UtilitiesScreen } from '../menus/teacherMenus';
import { RouteStack } from '../RouteStack';
import { PlaceholderScreen } from './PlaceholderScreen';

const CARD_COLOR = '#E8F4F8';

const PLACEHOLDERS = [
  'Exam',
  'Subjects',
  'AttendanceHistorySelection',
  'AttendanceHistory',
  'ClassAttendanceHistory',
  'ClassRecords',
  'SchoolInfo',
  'Rules',
  'MyLeaveRequest',
  'DailyReport',
];

const teacherTabRoutes: Record<string, RouteDefinition> = {
  DashboardHome: { getComponent: () => DashboardScreen, cardColor: CARD_COLOR },
  AcademicHome: { getComponent: () => AcademicScreen, cardColor: CARD_COLOR },
  UtilitiesHome: { getComponent: () => UtilitiesScreen, cardColor: CARD_COLOR },
  TakeAttendance: { getComponent: () => TakeAttendanceScreen, cardColor: CARD_COLOR },
  ...Object.fromEntries(
    PLACEHOLDERS.map((name) => [name, { getComponent: () => PlaceholderScreen, cardColor: CARD_COLOR }]),
  ),
};

/** The stack inside two of the teacher's tabs: each begins at its own screen. */
const TeacherNavigator = ({ initialRouteName }: { initialRouteName: string }) => (
  <RouteStack routes={teacherTabRoutes} initialRouteName={initialRouteName} />
);

export const TeacherAcademicTab = () => <TeacherNavigator initialRouteName="AcademicHome" />;
export const TeacherDashboardTab = () => <TeacherNavigator initialRouteName="DashboardHome" />;
