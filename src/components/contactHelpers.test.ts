import { waitFor } from '@testing-library/react-native';
import { alerts, pressInAlert } from '@tests/alerts';
import { Linking } from 'react-native';
import { copyText } from '@/platform/clipboard';
import { openPhoneDialer } from './contactHelpers';

jest.mock('@/platform/clipboard', () => ({ copyText: jest.fn(async () => true) }));

it('dials a national number with its country code when the dialer refuses it, then offers to copy it', async () => {
  const openUrl = jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No dialer'));
  await openPhoneDialer('(09) 123-456 789');
  expect(openUrl.mock.calls).toEqual([['tel:09123456789'], ['tel:+959123456789']]);

  expect(alerts()).toEqual([
    ['Unable to Call', 'Could not open the phone dialer for (09) 123-456 789. Copy the number and dial manually?'],
  ]);
  pressInAlert('Copy Number');
  await waitFor(() => expect(alerts()).toContainEqual(['Copied', 'Phone number copied to clipboard.']));
  expect(copyText).toHaveBeenCalledWith('(09) 123-456 789');
});
