import { NavigationContainer, useRoute } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { press } from '@tests/screen';
import House from 'lucide-react-native/icons/house';
import { useState } from 'react';
import { Text } from 'react-native';
import { Button } from '@/components/Button';
import { Dialog } from '@/components/Dialog';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { RoleTabs } from '@/navigation/tabs/RoleTabs';
import { ThemeProvider } from '@/theme';
import { navigationRef } from './navigationRef';
import { RouteStack } from './RouteStack';

let loads: string[] = [];
function Page() {
  const { name } = useRoute();
  const { data } = useKeyedLoad(name, async () => loads.push(name));
  const [tab, setTab] = useState('first');
  const [isAsking, setIsAsking] = useState(false);
  const ask = () => {
    setTab('second');
    setIsAsking(true);
  };
  return (
    <>
      {data ? <Text>{`${name} has loaded`}</Text> : null}
      <Text>{`${name} is on its ${tab} tab`}</Text>
      <Button label={`Pay ${name}`} onPress={ask} />
      <Dialog visible={isAsking} title={`Pay ${name}?`} onClose={() => setIsAsking(false)}>
        {null}
      </Dialog>
    </>
  );
}
const page = { getComponent: () => Page };
const tabs = ['Dashboard', 'Announce'].map((name) => ({ ...page, name, labelKey: name, icon: House }));
const Tabs = () => <RoleTabs tabs={tabs} badges={{}} />;
const routes = {
  MainTabs: { getComponent: () => Tabs },
  Fees: page,
  Homework: page,
  Invoice: { ...page, getId: () => '' },
};

const open = (name: string, params?: object) => act(async () => navigationRef.navigate(name, params));
const isAsking = (name: string) => screen.queryByText(`Pay ${name}?`) !== null;

beforeEach(async () => {
  loads = [];
  render(
    <ThemeProvider>
      <NavigationContainer ref={navigationRef}>
        <RouteStack routes={routes} initialRouteName="MainTabs" />
      </NavigationContainer>
    </ThemeProvider>,
  );
  await screen.findByText('Dashboard has loaded');
});

it('shows an open page as if it had been closed to whoever asks for it, and only then', async () => {
  await open('Fees');
  press('Pay Fees');
  await open('Fees');
  expect(isAsking('Fees')).toBe(false);
  press('Pay Fees');
  await open('Homework');
  await act(async () => navigationRef.goBack());
  expect(isAsking('Fees')).toBe(true);
  await open('Homework');
  await open('Fees');
  expect(isAsking('Fees')).toBe(false);
  expect(loads).toEqual(['Dashboard', 'Fees', 'Fees', 'Homework', 'Homework', 'Fees']);
});

it('returns to the page of one certain thing as it was left, loads it again and closes what lies over it', async () => {
  await open('Invoice');
  press('Pay Invoice');
  await open('Invoice');
  expect(isAsking('Invoice')).toBe(false);
  expect(screen.getByText('Invoice is on its second tab')).toBeVisible();
  expect(loads).toEqual(['Dashboard', 'Invoice', 'Invoice']);
});

it('begins the tab anew that is asked for, and leaves the others as they are', async () => {
  let refreshTimestamp = 0;
  const openAnnounce = () => open('MainTabs', { screen: 'Announce', params: { refreshTimestamp: ++refreshTimestamp } });
  const pressTab = (name: string) => act(async () => void fireEvent.press(screen.getByRole('tab', { name })));
  press('Pay Dashboard');
  await openAnnounce();
  press('Pay Announce');
  await pressTab('Dashboard');
  expect(isAsking('Dashboard')).toBe(true);
  await pressTab('Announce');
  expect(isAsking('Announce')).toBe(true);
  await openAnnounce();
  expect(isAsking('Announce')).toBe(false);
  expect(loads).toEqual(['Dashboard', 'Announce', 'Announce']);
});
