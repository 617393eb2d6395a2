import { DARK, defineRoutes } from '@/routing/defineRoutes';
import { AdminDailyReportScreen, DailyReportScreen, StaffDailyReportScreen } from './DailyReportScreen';

export type DailyReportsParams = {
  DailyReport: undefined;
  StaffDailyReport: undefined;
  AdminDailyReport: undefined;
};

export const dailyReportRoutes = defineRoutes<DailyReportsParams>({
  DailyReport: { getComponent: () => DailyReportScreen, cardColor: '#000000' },
  StaffDailyReport: { getComponent: () => StaffDailyReportScreen, cardColor: DARK },
  AdminDailyReport: { getComponent: () => AdminDailyReportScreen, cardColor: DARK },
});
