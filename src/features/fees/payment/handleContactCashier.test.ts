import { alerts } from '@tests/alerts';
import { Linking } from 'react-native';
import { handleContactCashier } from './handleContactCashier';

jest.mock('@/platform/buildSettings', () => ({ readBuildSettings: () => ({ CASHIER_PHONE: '09 123-456 789' }) }));

it.each([
  [true, ['Error', 'Failed to make phone call. Please try again.']],
  [false, ['Cannot Make Call', 'Your device does not support phone calls.']],
])('says why no call begins where the phone can make some: %s', async (canCall, alert) => {
  const openUrl = jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No dialer'));
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(canCall);
  await handleContactCashier();
  expect(openUrl).toHaveBeenCalledWith('tel:09123456789');
  expect(alerts()).toEqual([alert]);
});
