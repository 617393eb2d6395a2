import { act, fireEvent, screen } from '@testing-library/react-native';
import { press, renderScreen } from '@tests/screen';
import { PublicNavigator } from '../PublicNavigator';

async function openMenu() {
  await renderScreen(PublicNavigator, { screen: 'HomeTab', params: { screen: 'PublicMenu', initial: false } });
  await screen.findByText('Quick Links');
}

it('takes the menu away when a quick link is tapped, also twice', async () => {
  await openMenu();
  const link = screen.getByRole('button', { name: /View your saved schools/ });
  // Nothing is drawn between the two.
  act(() => {
    fireEvent.press(link);
    fireEvent.press(link);
  });
  expect(await screen.findByText('No favorites yet')).toBeVisible();
  fireEvent.press(screen.getByRole('tab', { name: 'Home' }));
  expect(screen.queryByText('Quick Links')).toBeNull();
});

it.each([
  ['About', '7. School Data', /^Version ./],
  ['Terms & Conditions', '8. Changes and Acceptance', 'Last updated: June 2025'],
  ['Privacy Policy', '8. Data Security and Policy Updates', 'Last updated: June 2025'],
])('shows the whole document "%s"', async (document, lastSection, end) => {
  await openMenu();
  press(document);
  expect(await screen.findByText(lastSection)).toBeVisible();
  expect(screen.getByText(end)).toBeVisible();
  // A text that is missing shows as its key.
  expect(screen.queryByText(/public\./)).toBeNull();
});
