import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { navigationRef } from './navigationRef';
import { RouteStack } from './RouteStack';

let loads = 0;
const Fees = () => <Text>{`Load ${useKeyedLoad('fees', async () => ++loads).data}`}</Text>;
const routes = { Fees: { getComponent: () => Fees }, Homework: { getComponent: () => () => null } };

it('has an open page load again when it is asked for, and only then', async () => {
  const open = (name: string) => act(async () => navigationRef.navigate(name));
  render(
    <NavigationContainer ref={navigationRef}>
      <RouteStack routes={routes} initialRouteName="Fees" />
    </NavigationContainer>,
  );
  await screen.findByText('Load 1');
  await open('Fees');
  await screen.findByText('Load 2');
  await open('Homework');
  expect(loads).toBe(2);
  await open('Fees');
  await screen.findByText('Load 3');
});
