import { homeworkRoutes } from '@/features/homework/routes';
import { defineRoutes, LIGHT_BLUE } from '@/routing/defineRoutes';
import { RouteStack } from '@/routing/RouteStack';
import { GuardianAcademicScreen } from '../menus/guardianMenus';

const academicRoutes = {
  ...defineRoutes<{ AcademicHome: undefined }>({
    AcademicHome: { getComponent: () => GuardianAcademicScreen, cardColor: LIGHT_BLUE },
  }),
  GuardianHomework: homeworkRoutes.GuardianHomework,
};

/** The guardian's Academic tab: its menu opens the homework list inside the tab, everything else above it. */
export const GuardianNavigator = () => <RouteStack routes={academicRoutes} initialRouteName="AcademicHome" />;
