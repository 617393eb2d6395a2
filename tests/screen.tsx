import { NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Text } from 'react-native';
import { StudentProvider } from '@/core/account/StudentContext';
import { appRoutes } from '@/navigation/appRoutes';
import type { Routes } from '@/routing/defineRoutes';
import { RouteStack } from '@/routing/RouteStack';
import { ThemeProvider } from '@/theme';
import { signInAs } from './signInAs';

/**
 * Shows one screen with everything around it that the app gives it. Other routes show as "Route Name {params}",
 * so a test sees where a tap leads. `routes` are those of the signed-in face, unless the screen belongs to another.
 * `getId` is the route's own.
 */
export async function renderScreen<Params extends object>(
  // biome-ignore lint/suspicious/noExplicitAny: each screen has props of its own route.
  Screen: ComponentType<any>,
  params?: Params,
  { as: login, routes = appRoutes, getId }: { as?: string; routes?: Routes; getId?: () => string } = {},
) {
  if (login) await signInAs(login);
  const others = Object.keys(routes).map((name) => [
    name,
    {
      getComponent:
        () =>
        ({ route }: { route: { params?: ParamListBase } }) => (
          <Text>{['Route', name, route.params && JSON.stringify(route.params)].filter(Boolean).join(' ')}</Text>
        ),
    },
  ]);
  const allRoutes = { ...Object.fromEntries(others), ScreenUnderTest: { getComponent: () => Screen, getId } };
  render(
    <ThemeProvider>
      <StudentProvider>
        <NavigationContainer initialState={{ routes: [{ name: 'ScreenUnderTest', params }] }} navigationInChildEnabled>
          <RouteStack routes={allRoutes} initialRouteName="ScreenUnderTest" />
        </NavigationContainer>
      </StudentProvider>
    </ThemeProvider>,
  );
  // The theme is read from the store before anything is drawn.
  await act(async () => {});
}

/** Pulls the screen's list down. */
export function pullToRefresh() {
  const list = screen.UNSAFE_root.findAll(
    (node) => node.props.refreshControl && node.props.scrollEventThrottle !== -1,
  )[0];
  if (!list) throw new Error('Nothing on this screen can be pulled down');
  return act(async () => list.props.refreshControl.props.onRefresh());
}

/** Presses a button by its label. Tabs and choices have roles of their own, and a button in a card is found by `getByLabelText`. */
export const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
