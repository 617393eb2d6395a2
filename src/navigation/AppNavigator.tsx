import { StudentProvider } from '@/core/account/StudentContext';
import { appRoutes } from './appRoutes';
import { RouteStack } from './RouteStack';

/** The signed-in face: the role's tabs, and every other screen as a card above them. */
export const AppNavigator = () => (
  <StudentProvider>
    <RouteStack routes={appRoutes} initialRouteName="MainTabs" />
  </StudentProvider>
);
