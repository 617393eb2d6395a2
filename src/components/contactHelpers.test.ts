import { waitFor } from '@testing-library/react-native';
import { Alert, Linking } from 'react-native';
import { copyText } from '@/platform/clipboard';
import { getUserInitials, openPhoneDialer } from './contactHelpers';

jest.mock('@/platform/clipboard', () => ({ copyText: jest.fn(async () => true) }));

it.each([
  ['lilly', 'LI'],
  ['m', 'M'],
  ['Daw Khin Myo', 'DK'],
  ['  aung   zaw ', 'AZ'],
  ['ကိုကို', 'ကိ'],
  ['   ', 'U'],
  [undefined, 'U'],
])('takes the initials of "%s": %s', (name, initials) => {
  expect(getUserInitials(name)).toBe(initials);
});

it('dials a national number with its country code when the dialer refuses it, then offers to copy it', async () => {
  const openUrl = jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No dialer'));
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  await openPhoneDialer('(09) 123-456 789');
  expect(openUrl.mock.calls).toEqual([['tel:09123456789'], ['tel:+959123456789']]);

  const [title, message, buttons] = alert.mock.calls[0] ?? [];
  expect([title, message]).toEqual([
    'Unable to Call',
    'Could not open the phone dialer for (09) 123-456 789. Copy the number and dial manually?',
  ]);
  buttons?.find(({ text }) => text === 'Copy Number')?.onPress?.();
  await waitFor(() => expect(alert.mock.lastCall?.[0]).toBe('Copied'));
  expect(copyText).toHaveBeenCalledWith('(09) 123-456 789');
});
