import { act, screen } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { renderScreen } from '@tests/screen';
import { StyleSheet } from 'react-native';
import { i18n } from '@/i18n/i18n';
import { RouteStack } from '@/routing/RouteStack';
import { legalRoutes } from './routes';

const LegalPages = () => <RouteStack routes={legalRoutes} initialRouteName="PrivacyPolicy" />;

const lineHeightOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style).lineHeight;

it.each`
  route                   | title                     | end                            | lineHeight
  ${'PrivacyPolicy'}      | ${'Privacy Policy'}       | ${/you have read this/}        | ${24}
  ${'TermsAndConditions'} | ${'Terms and Conditions'} | ${/you have read these terms/} | ${29}
`('shows the whole of "$title" in English while the app is in Myanmar', async ({ route, title, end, lineHeight }) => {
  await act(() => i18n.changeLanguage('mm'));
  await renderScreen(LegalPages, { screen: route });
  expect(screen.getAllByText(title)).toHaveLength(2);
  expect(screen.getByText(/^Last Updated: \w+ \d+, \d{4}$/)).toBeVisible();
  const lastText: string = screen.getByText(end).props.children;
  expect(lineHeightOf(lastText)).toBe(lineHeight);
  await act(() => i18n.changeLanguage('en'));
});

it.each`
  below                | initial  | shown
  ${'with a screen'}   | ${false} | ${'Privacy Policy'}
  ${'without any one'} | ${true}  | ${'User Manual Guide'}
`('hands over to the manual, $below below it', async ({ initial, shown }) => {
  await renderScreen(LegalPages, { screen: 'UserManualGuide', initial });
  expect(alerts()).toEqual([['Unable to open link', '']]);
  expect(screen.getAllByText(shown)[0]).toBeVisible();
  expect(screen.queryAllByText('User Manual Guide')).toHaveLength(initial ? 1 : 0);
});
