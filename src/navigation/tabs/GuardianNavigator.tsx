import { defineRoutes, LIGHT_BLUE } from '../defineRoutes';
import { AcademicScreen } from '../menus/guardianMenus';
import { plannedRoutes } from '../plannedRoutes';
import { RouteStack } from '../RouteStack';

const academicRoutes = defineRoutes<{ AcademicHome: undefined; GuardianHomework: undefined }>({
  AcademicHome: { getComponent: () => AcademicScreen, cardColor: LIGHT_BLUE },
  GuardianHomework: plannedRoutes.GuardianHomework,
});

/** The guardian's Academic tab: its menu opens the homework list inside the tab, everything else above it. */
export const GuardianNavigator = () => <RouteStack routes={academicRoutes} initialRouteName="AcademicHome" />;
