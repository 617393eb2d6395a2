import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { ComponentType } from 'react';
import type { IconDrawing } from '@/components/IconDrawing';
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

type RoleTabsProps = {
  tabs: RoleTab[];
  /** How much is unread behind a tab, by its name. */
  badges?: Record<string, number>;
  isBarHidden?: boolean;
};

/** The tabs of a role: two on each side of the round button, in their order. */
export function RoleTabs({ tabs, badges, isBarHidden = false }: RoleTabsProps) {
  return (
    <Tab.Navigator
      initialRouteName="Dashboard"
      backBehavior="history"
      screenOptions={{ headerShown: false }}
      tabBar={(props: BottomTabBarProps) =>
        isBarHidden ? null : <CurvedTabBar {...props} tabs={tabs} badges={badges} />
      }
    >
      {tabs.map(({ name, getComponent }) => (
        <Tab.Screen key={name} name={name} getComponent={getComponent} />
      ))}
    </Tab.Navigator>
  );
}
