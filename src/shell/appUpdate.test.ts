import { waitFor } from '@testing-library/react-native';
import { alerts, pressInAlert } from '@tests/alerts';
import { setToday } from '@tests/clock';
import { AppState, Linking } from 'react-native';
import { showAlert } from '@/platform/alert';
import { checkForAppUpdateOnLaunch, findUpdate, subscribeAppVersionCheckOnAppActive } from './appUpdate';

jest.mock('@/platform/appVersion', () => ({ getInstalledAppVersion: () => '1.10.0' }));

it.each([
  ['1.10.0', '1.10.1', {}, true],
  ['1.2.0', '1.2', {}, false],
  ['1.10.0', '1.9.9', {}, false],
  ['1.9', 'ver2.0', {}, true],
  ['2.0.0', '2.0.0-beta', {}, false],
  ['1.0', 2, {}, true],
  ['1.0', '1.0', { needs_update: ' YES ' }, true],
  ['1.0', ' ', { needs_update: true }, false],
])('with %s installed and %s published, %j: update %s', (installed, latest_version, flags, isDue) => {
  expect(!!findUpdate({ status: 'SUCCESS', data: { latest_version, ...flags } }, installed)).toBe(isDue);
  expect(findUpdate({ status: 'error', data: { latest_version, ...flags } }, installed)).toBeNull();
});

it('leaves whoever has declined an update alone for a day, or until a newer one is out', async () => {
  setToday(new Date(2026, 2, 10, 8));
  const update = { ...school.settings.update, latest_version: '2.0', needs_update: true };
  const expectOffers = async (count: number) => {
    checkForAppUpdateOnLaunch();
    await new Promise((resolve) => setTimeout(resolve, 300));
    await waitFor(() => expect(alerts()).toHaveLength(count));
  };
  school.settings.update = update;
  await expectOffers(1);
  pressInAlert('Cancel');
  await expectOffers(1);
  school.settings.update = { ...update, latest_version: '2.1' };
  await expectOffers(2);
  pressInAlert('Cancel');
  setToday(new Date(2026, 2, 11, 9));
  await expectOffers(3);
  pressInAlert('Cancel');
  jest.useRealTimers();
});

it('offers a due update, and leaves no way around a forced one', async () => {
  const openUrl = jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No app opens this'));
  const appState = jest.spyOn(AppState, 'addEventListener');
  const update = { latest_version: '2.0', needs_update: false, force_update: false, update_message: ' ' };
  const store_url = 'https://store.example/tavenor';

  school.settings.update = { ...update, store_url };
  let unsubscribe = subscribeAppVersionCheckOnAppActive();
  checkForAppUpdateOnLaunch();
  checkForAppUpdateOnLaunch();
  await waitFor(() => expect(showAlert).toHaveBeenCalled());
  expect(jest.mocked(showAlert).mock.calls).toEqual([
    [
      'Update available',
      'A new version is available. Would you like to update now?',
      [expect.objectContaining({ text: 'Cancel' }), expect.objectContaining({ text: 'Update' })],
      { cancelable: true },
    ],
  ]);
  const requests = school.requestsTo('GET /api/app/version-check');
  expect(requests.map(({ query }) => query)).toEqual([{ current_version: '1.10.0', platform: 'android' }]);

  // Coming back to the open offer brings no second one.
  const comeBack = () => appState.mock.calls.at(-1)?.[1]('active');
  comeBack();
  await waitFor(() => expect(school.requestsTo('GET /api/app/version-check')).toHaveLength(2));
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(alerts()).toHaveLength(1);

  pressInAlert('Update');
  await waitFor(() => expect(showAlert).toHaveBeenCalledTimes(2));
  expect(openUrl).toHaveBeenCalledWith(store_url);
  expect(alerts()[1]?.[1]).toMatch(/^Could not open the update link/);

  school.settings.update = { ...update, store_url, force_update: 1 as unknown as boolean, update_message: 'Now!' };
  comeBack();
  await waitFor(() => expect(showAlert).toHaveBeenCalledTimes(3));
  expect(showAlert).toHaveBeenLastCalledWith(
    'Update available',
    'Now!',
    [expect.objectContaining({ text: 'Update' })],
    { cancelable: false },
  );

  // Android may rebuild the window meanwhile, without the alert.
  unsubscribe();
  unsubscribe = subscribeAppVersionCheckOnAppActive();
  comeBack();
  await waitFor(() => expect(showAlert).toHaveBeenCalledTimes(4));
  unsubscribe();
});
