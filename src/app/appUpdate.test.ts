import { waitFor } from '@testing-library/react-native';
import { Alert, AppState, Linking } from 'react-native';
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

it('offers a due update, and leaves no way around a forced one', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  const openUrl = jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No app opens this'));
  const appState = jest.spyOn(AppState, 'addEventListener');
  const update = { latest_version: '2.0', needs_update: false, force_update: false, update_message: ' ' };
  const store_url = 'https://store.example/tavenor';

  school.settings.update = { ...update, store_url };
  checkForAppUpdateOnLaunch();
  checkForAppUpdateOnLaunch();
  await waitFor(() => expect(alert).toHaveBeenCalledTimes(1));
  const [title, message, buttons, options] = alert.mock.calls[0] ?? [];
  expect([title, message]).toEqual(['Update available', 'A new version is available. Would you like to update now?']);
  expect(buttons?.map(({ text }) => text)).toEqual(['Cancel', 'Update']);
  expect(options?.cancelable).toBe(true);
  const requests = school.requestsTo('GET /api/app/version-check');
  expect(requests.map(({ query }) => query)).toEqual([{ current_version: '1.10.0', platform: 'android' }]);

  // Coming back to the open offer brings no second one.
  const unsubscribe = subscribeAppVersionCheckOnAppActive();
  const comeBack = () => appState.mock.calls.at(-1)?.[1]('active');
  comeBack();
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect([school.requestsTo('GET /api/app/version-check').length, alert.mock.calls.length]).toEqual([2, 1]);

  buttons?.[1]?.onPress?.();
  await waitFor(() => expect(alert).toHaveBeenCalledTimes(2));
  expect(openUrl).toHaveBeenCalledWith(store_url);
  expect(alert.mock.calls[1]?.[1]).toMatch(/^Could not open the update link/);

  school.settings.update = { ...update, store_url, force_update: 1 as unknown as boolean, update_message: 'Now!' };
  comeBack();
  await waitFor(() => expect(alert).toHaveBeenCalledTimes(3));
  expect(alert.mock.calls[2]).toEqual([
    'Update available',
    'Now!',
    [expect.objectContaining({ text: 'Update' })],
    { cancelable: false },
  ]);
  unsubscribe();
});
