import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { press } from '@tests/screen';
import House from 'lucide-react-native/icons/house';
import { Button } from '@/components/Button';
import { RoleTabs } from '@/navigation/tabs/RoleTabs';
import { ThemeProvider } from '@/theme';
import { RouteStack } from './RouteStack';

let isBroken = true;
function Fragile() {
  if (isBroken) throw new Error('An odd record');
  return <Button label="Mended" onPress={() => {}} />;
}
function Home() {
  const navigation = useNavigation();
  return <Button label="Open" onPress={() => navigation.navigate('Profile')} />;
}
const tabs = [
  { name: 'Academic', labelKey: 'common.academic', icon: House, getComponent: () => Fragile },
  { name: 'Dashboard', icon: House, getComponent: () => Home },
];
const Tabs = () => <RoleTabs tabs={tabs} badges={{}} />;
const routes = {
  MainTabs: { getComponent: () => Tabs },
  Profile: { getComponent: () => Fragile },
};

it('keeps a screen that cannot be drawn from taking the others along', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  render(
    <ThemeProvider>
      <NavigationContainer>
        <RouteStack routes={routes} initialRouteName="MainTabs" />
      </NavigationContainer>
    </ThemeProvider>,
  );
  await act(async () => {});
  const failure = () => screen.findByText('Could not load the data.');

  press('Open');
  expect(await failure()).toBeVisible();
  press('Go back');
  expect(await screen.findByRole('button', { name: 'Open' })).toBeVisible();

  fireEvent.press(screen.getByRole('tab', { name: 'Academic' }));
  expect(await failure()).toBeVisible();
  expect(screen.queryByRole('button', { name: 'Go back' })).toBeNull();
  isBroken = false;
  press('Retry');
  expect(await screen.findByRole('button', { name: 'Mended' })).toBeVisible();
  fireEvent.press(screen.getByRole('tab', { name: 'Dashboard' }));
  expect(await screen.findByRole('button', { name: 'Open' })).toBeVisible();
});
