import { defineRoutes } from '../defineRoutes';
import { AcademicScreen } from '../menus/guardianMenus';
import { plannedRoutes } from '../plannedRoutes';
import { RouteStack } from '../RouteStack';

const academicRoutes = defineRoutes<{ AcademicHome: undefined; GuardianHomework: undefined }>({
  AcademicHome: { getComponent: () => AcademicScreen, cardColor: '#E8F4F8' },
  GuardianHomework: plannedRoutes.GuardianHomework,
});

/** The guardian's Academic tab: its menu opens the homework list inside the tab, everything else above it. */
export const GuardianNavigator = () => <RouteStack routes={academicRoutes} initialRouteName="AcademicHome" />;
