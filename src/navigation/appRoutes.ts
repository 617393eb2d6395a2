import type { NavigatorScreenParams } from '@react-navigation/native';
import { type AccountParams, accountRoutes } from '@/features/account/routes';
import { type AttendanceParams, attendanceRoutes } from '@/features/attendance/routes';
import { type ClassesParams, classRoutes } from '@/features/classes/routes';
import { type DailyReportsParams, dailyReportRoutes } from '@/features/dailyReports/routes';
import { type ExamsParams, examRoutes } from '@/features/exams/routes';
import { type FeesParams, feeRoutes } from '@/features/fees/routes';
import { type HomeworkParams, homeworkRoutes } from '@/features/homework/routes';
import { type LeaveParams, leaveRoutes } from '@/features/leave/routes';
import { type LegalParams, legalRoutes } from '@/features/legal/routes';
import { type MessagingParams, messagingRoutes } from '@/features/messaging/routes';
import { type NotificationsParams, notificationRoutes } from '@/features/notifications/routes';
import { type PayslipsParams, payslipRoutes } from '@/features/payslips/routes';
import { type ReportsParams, reportRoutes } from '@/features/reports/routes';
import { type RulesParams, rulesRoutes } from '@/features/rules/routes';
import { type SchoolInfoParams, schoolInfoRoutes } from '@/features/schoolInfo/routes';
import { type TimetablesParams, timetableRoutes } from '@/features/timetables/routes';
import { DARK, defineRoutes, type Routes } from '@/routing/defineRoutes';
import { MainNavigator } from './MainNavigator';
import { StaffAcademicScreen } from './menus/staffMenus';

type NavigationParams = {
  /** Tabs are opened through their navigator: `navigate('MainTabs', { screen: 'Announce', params })`. */
  MainTabs: NavigatorScreenParams<Record<string, object | undefined>> | undefined;
  StaffAcademic: undefined;
};

/**
 * A push message can open every route, with nothing or with any texts as its parameters. So each parameter may be
 * missing, and screens check the records and lists among them before they use them.
 */
export type AppParams = NavigationParams &
  AccountParams &
  AttendanceParams &
  ClassesParams &
  DailyReportsParams &
  ExamsParams &
  FeesParams &
  HomeworkParams &
  LeaveParams &
  LegalParams &
  MessagingParams &
  NotificationsParams &
  PayslipsParams &
  ReportsParams &
  RulesParams &
  SchoolInfoParams &
  TimetablesParams;

/** Every screen of the signed-in face by its name. */
export const appRoutes = {
  ...defineRoutes<NavigationParams>({
    MainTabs: { getComponent: () => MainNavigator },
    StaffAcademic: { getComponent: () => StaffAcademicScreen, cardColor: DARK },
  }),
  ...accountRoutes,
  ...attendanceRoutes,
  ...classRoutes,
  ...dailyReportRoutes,
  ...examRoutes,
  ...feeRoutes,
  ...homeworkRoutes,
  ...leaveRoutes,
  ...legalRoutes,
  ...messagingRoutes,
  ...notificationRoutes,
  ...payslipRoutes,
  ...reportRoutes,
  ...rulesRoutes,
  ...schoolInfoRoutes,
  ...timetableRoutes,
} satisfies Routes & Record<keyof AppParams, unknown>;

declare global {
  namespace ReactNavigation {
    /** What `useNavigation().navigate` accepts. */
    interface RootParamList extends AppParams {}
  }
}
