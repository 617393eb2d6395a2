import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { press, renderScreen } from '@tests/screen';
import { Linking } from 'react-native';
import { changeAppLanguage } from '@/i18n/language';
import { TeacherProfileScreen } from '../profile/ProfileScreen';
import { SettingsScreen } from '../settings/SettingsScreen';
import { validatePasswordChange } from './passwordChange';

let mockSettings = {};
jest.mock('@/platform/buildSettings', () => ({
  readBuildSettings: () => ({ API_BASE_URL: 'http://control.sample.school/api/v1', ...mockSettings }),
}));

describe('the password dialog', () => {
  it.each([
    ['', ' ', '', ['currentPasswordRequired', 'newPasswordRequired', 'confirmPasswordRequired']],
    ['short1', 'short1', 'short1', ['', 'passwordMustBeDifferent', '']],
    ['old-pass1', 'seven77', 'seven78', ['', 'passwordMinLength', 'passwordsDoNotMatch']],
    ['old-pass1', ' eight88', ' eight88', ['', '', '']],
  ])('checks "%s", "%s" and "%s"', (currentPassword, newPassword, confirmation, errors) => {
    const found = validatePasswordChange({ currentPassword, newPassword, confirmation });
    expect(Object.values(found).map((key) => key.replace('profile.', ''))).toEqual(errors);
  });

  const CHANGE = 'POST /auth/change-password';
  const field = (name: string) => screen.getByPlaceholderText(name);
  const submit = () => fireEvent.press(screen.getAllByRole('button', { name: 'Change Password' }).at(-1) as never);

  it('sends a password once, and says what came of it', async () => {
    await renderScreen(TeacherProfileScreen, undefined, { as: 'teacher' });
    press('Change Password');
    fireEvent.changeText(field('Enter current password'), 'old-pass1');
    fireEvent.changeText(field('Enter new password'), 'new-pass1');
    fireEvent.changeText(field('Confirm new password'), 'new-pass1');
    submit();
    submit();
    await screen.findByText('The current password is wrong.');

    for (const lose of [() => school.drop(CHANGE, 1), () => school.reply(CHANGE, 504, { message: 'Too late' }, 1)]) {
      fireEvent.changeText(field('Enter current password'), 'old-pass2');
      lose();
      submit();
      await screen.findByText(/^Could not confirm the change/);
    }
    expect(school.requestsTo(CHANGE).map(({ server }) => server)).toEqual(Array(3).fill('controlPlane'));

    fireEvent.changeText(field('Enter current password'), 'tavenor-sample');
    submit();
    // The phone's back button does not stop what is on its way.
    fireEvent(field('Enter new password'), 'requestClose');
    expect(screen.queryByPlaceholderText('Enter new password')).toBeNull();
    await waitFor(() => expect(alerts()).toEqual([['Success', 'Password changed successfully']]));
    press('Change Password');
    expect(field('Enter new password')).toHaveProp('value', '');
  });
});

it('offers only the help that the build names, to guardians in English', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No mail app'));
  await renderScreen(SettingsScreen, undefined, { as: 'guardian' });
  await screen.findByText('About');
  expect(screen.queryByText('Help & Support')).toBeNull();
  screen.unmount();

  mockSettings = { SUPPORT_EMAIL: 'help@sample.school' };
  await renderScreen(SettingsScreen);
  await screen.findByText('Help & Support');
  press('Help & Support');
  await act(() => changeAppLanguage('zh'));
  expect(screen.queryByText('Phone Support')).toBeNull();
  fireEvent.press(screen.getByText('Email Support'));
  expect(open).toHaveBeenCalledWith('mailto:help@sample.school');
  expect(screen.queryByText('Email Support')).toBeNull();
  await act(() => changeAppLanguage('en'));
});
