import { act, render, screen } from '@testing-library/react-native';
import { i18n } from '@/i18n/i18n';
import { ThemeProvider } from '@/theme';
import { AppText } from './AppText';

it('takes taller lines as soon as the language is Myanmar', async () => {
  render(<AppText style={{ fontSize: 14, lineHeight: 18 }}>မင်္ဂလာပါ</AppText>, { wrapper: ThemeProvider });
  await act(async () => {});
  expect(screen.getByText('မင်္ဂလာပါ')).toHaveStyle({ lineHeight: 18 });
  await act(() => i18n.changeLanguage('mm'));
  expect(screen.getByText('မင်္ဂလာပါ')).toHaveStyle({ lineHeight: 25 });
  await act(() => i18n.changeLanguage('en'));
  expect(screen.getByText('မင်္ဂလာပါ')).toHaveStyle({ lineHeight: 18 });
});
