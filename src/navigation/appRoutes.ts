import type { NavigatorScreenParams } from '@react-navigation/native';
import { type AttendanceParams, attendanceRoutes } from '@/features/attendance/routes';
import { type CentreParams, centreRoutes } from '@/features/notifications/routes';
import { defineRoutes } from './defineRoutes';
import { MainNavigator } from './MainNavigator';
import { type PlannedParams, plannedRoutes } from './plannedRoutes';

/** Tabs are opened through their navigator: `navigate('MainTabs', { screen: 'Announce', params })`. */
type TabParams = { MainTabs: NavigatorScreenParams<Record<string, object | undefined>> | undefined };

export type AppParams = TabParams & AttendanceParams & CentreParams & PlannedParams;

/** Every screen of the signed-in face by its name. A feature adds its routes here. */
export const appRoutes = defineRoutes<AppParams>({
  MainTabs: { getComponent: () => MainNavigator },
  ...attendanceRoutes,
  ...centreRoutes,
  ...plannedRoutes,
});

declare global {
  namespace ReactNavigation {
    /** What `useNavigation().navigate` accepts. */
    interface RootParamList extends AppParams {}
  }
}
