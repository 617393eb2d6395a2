import { comingSoon } from '@/navigation/comingSoon';
import { DARK, defineRoutes } from '@/navigation/defineRoutes';

export type DailyReportsParams = {
  DailyReport: undefined;
  StaffDailyReport: undefined;
  AdminDailyReport: undefined;
};

export const dailyReportRoutes = defineRoutes<DailyReportsParams>({
  DailyReport: comingSoon('utilities.dailyReport', '#000000'),
  StaffDailyReport: comingSoon('utilities.dailyReport', DARK),
  AdminDailyReport: comingSoon('utilities.dailyReport', DARK),
});
