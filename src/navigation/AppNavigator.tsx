import { StudentProvider } from '@/core/account/StudentContext';
import { RouteStack } from '@/routing/RouteStack';
import { appRoutes } from './appRoutes';

/** The signed-in face: the role's tabs, and every other screen as a card above them. */
export const AppNavigator = () => (
  <StudentProvider>
    <RouteStack routes={appRoutes} initialRouteName="MainTabs" />
  </StudentProvider>
);
