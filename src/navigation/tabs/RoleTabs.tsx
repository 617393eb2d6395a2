import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { getFocusedRouteNameFromRoute } from '@react-navigation/native';
import type { ComponentType } from 'react';
import type { IconDrawing } from '@/components/IconDrawing';
import { ScreenFrame } from '@/routing/ScreenFrame';
import { tabPageStyle } from '@/routing/tabPageStyle';
import { CurvedTabBar } from './CurvedTabBar';

export type RoleTab = {
  name: string;
  /** None for the tab in the middle, whose round button shows only its icon. */
  labelKey?: string;
  icon: IconDrawing;
  // biome-ignore lint/suspicious/noExplicitAny: tabs are opened with parameters of their own.
  getComponent: () => ComponentType<any>;
};

const Tab = createBottomTabNavigator<Record<string, object | undefined>>();

/** The homework list fills the screen, though it lies inside a tab. */
const hasWholeScreen = ({ state: { routes, index } }: BottomTabBarProps) =>
  !!routes[index] && getFocusedRouteNameFromRoute(routes[index]) === 'GuardianHomework';

type RoleTabsProps = {
  tabs: RoleTab[];
  /** How much is unread behind a tab, by its name. */
  badges: Record<string, number>;
};

/** The tabs of a role: two on each side of the round button, in their order. */
export const RoleTabs = ({ tabs, badges }: RoleTabsProps) => (
  <Tab.Navigator
    initialRouteName="Dashboard"
    backBehavior="history"
    screenOptions={(tab) => ({ headerShown: false, sceneStyle: tabPageStyle(tab) })}
    screenLayout={({ children }) => <ScreenFrame canGoBack={false}>{children}</ScreenFrame>}
    tabBar={(props) => (hasWholeScreen(props) ? null : <CurvedTabBar {...props} tabs={tabs} badges={badges} />)}
  >
    {tabs.map(({ name, getComponent }) => (
      <Tab.Screen key={name} name={name} getComponent={getComponent} />
    ))}
  </Tab.Navigator>
);
