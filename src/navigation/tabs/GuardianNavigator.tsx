import { getFocusedRouteNameFromRoute, type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { defineRoutes } from '../defineRoutes';
import { AcademicScreen, UtilitiesScreen } from '../menus/guardianMenus';
import { plannedRoutes } from '../plannedRoutes';
import { RouteStack } from '../RouteStack';
import { GuardianAnnouncements } from './ComingSoonTabs';
import { PlaceholderScreen } from './PlaceholderScreen';

const CARD_COLOR = '#E8F4F8';

type GuardianTabParams = {
  AcademicHome: undefined;
  GuardianHomework: undefined;
  UtilitiesHome: undefined;
  Announcement: undefined;
  ReportCard: undefined;
};

const guardianTabRoutes = defineRoutes<GuardianTabParams>({
  AcademicHome: { getComponent: () => AcademicScreen, cardColor: CARD_COLOR },
  GuardianHomework: plannedRoutes.GuardianHomework,
  UtilitiesHome: { getComponent: () => UtilitiesScreen, cardColor: CARD_COLOR },
  Announcement: { getComponent: () => GuardianAnnouncements, cardColor: CARD_COLOR },
  ReportCard: { getComponent: () => PlaceholderScreen, cardColor: CARD_COLOR },
});

/** The stack inside the guardian's Academic tab. */
export const GuardianNavigator = () => <RouteStack routes={guardianTabRoutes} initialRouteName="AcademicHome" />;

/** Tells which screen of the stack is on top: over some of them the tab bar is hidden. */
export function GuardianNavigatorWrapper({ onRouteFocused }: { onRouteFocused: (routeName: string) => void }) {
  const route = useRoute<RouteProp<Record<string, object | undefined>>>();
  const routeName = getFocusedRouteNameFromRoute(route) ?? 'AcademicHome';
  useEffect(() => onRouteFocused(routeName), [onRouteFocused, routeName]);
  return <GuardianNavigator />;
}
