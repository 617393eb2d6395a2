import SystemLocation from '@react-native-community/geolocation';
import * as Location from 'expo-location';
import { findPosition, followPosition } from './location';

jest.mock('expo-location', () => ({
  Accuracy: { High: 4, Balanced: 3 },
  PermissionStatus: { DENIED: 'denied' },
  getForegroundPermissionsAsync: jest.fn(),
  getLastKnownPositionAsync: jest.fn(),
  getCurrentPositionAsync: jest.fn(),
  requestForegroundPermissionsAsync: jest.fn(),
  watchPositionAsync: jest.fn(),
}));

jest.mock('@react-native-community/geolocation', () => ({
  setRNConfiguration: jest.fn(),
  watchPosition: jest.fn((_onPosition, onError) => onError()),
  getCurrentPosition: jest.fn(),
  clearWatch: jest.fn(),
}));

const answerPermission = (answer: object) =>
  jest.mocked(Location.requestForegroundPermissionsAsync).mockResolvedValue(answer as never);
const untilAllIsAnswered = () => new Promise((resolve) => setTimeout(resolve, 0));

it.each([
  [{ granted: false }, 'permission_denied'],
  [{ granted: true, android: { accuracy: 'coarse' } }, 'permission_denied'],
  [{ granted: true }, 'unavailable'],
])('with the permission %j it ends as %s', async (permission, reason) => {
  answerPermission(permission);
  jest.mocked(Location.watchPositionAsync).mockRejectedValue(new Error('Location is off'));
  const onError = jest.fn();
  followPosition({ onPosition: jest.fn(), onError }, { mayAsk: true });
  await untilAllIsAnswered();
  expect(onError.mock.calls).toEqual([[reason]]);
});

it('leaves no watch running when it is stopped before the watch has begun', async () => {
  answerPermission({ granted: true });
  const remove = jest.fn();
  jest.mocked(Location.watchPositionAsync).mockResolvedValue({ remove });
  followPosition({ onPosition: jest.fn(), onError: jest.fn() }, { mayAsk: true })();
  await untilAllIsAnswered();
  expect(remove).toHaveBeenCalled();
});

const HERE = { coords: { latitude: 16.8, longitude: 96.1 } };
const REFUSED_ONCE = { granted: false, status: 'denied', canAskAgain: true };

it.each([
  [
    'asks at once the first time',
    { granted: false, status: 'undetermined', canAskAgain: true },
    0,
    { lat: 16.8, lng: 96.1 },
  ],
  ['explains itself after a refusal, and takes a no', REFUSED_ONCE, 1, 'permission_denied'],
  [
    'does not explain what the system will not ask',
    { granted: false, status: 'denied', canAskAgain: false },
    0,
    'permission_denied',
  ],
])('to find the position once it %s', async (_what, permission, explanations, found) => {
  jest.mocked(Location.getForegroundPermissionsAsync).mockResolvedValue(permission as never);
  answerPermission({ granted: permission.canAskAgain });
  jest.mocked(Location.getCurrentPositionAsync).mockResolvedValue(HERE as never);
  const explain = jest.fn(async () => false);
  expect(await findPosition(explain)).toEqual(found);
  expect(explain).toHaveBeenCalledTimes(explanations);
});

it('asks the system where a phone has none of the services that know places best', async () => {
  answerPermission({ granted: true });
  jest.mocked(Location.getForegroundPermissionsAsync).mockResolvedValue({ granted: true } as never);
  jest.mocked(Location.getLastKnownPositionAsync).mockRejectedValue(new Error('API unavailable'));
  jest.mocked(SystemLocation.getCurrentPosition).mockImplementation((onFound) => onFound(HERE as never));
  expect(await findPosition(async () => true)).toEqual({ lat: 16.8, lng: 96.1 });

  jest.useFakeTimers();
  const remove = jest.fn();
  jest.mocked(Location.watchPositionAsync).mockResolvedValue({ remove });
  jest.mocked(SystemLocation.watchPosition).mockImplementation((onFound) => {
    onFound(HERE as never);
    return 7;
  });
  const onPosition = jest.fn();
  const stop = followPosition({ onPosition, onError: jest.fn() }, { mayAsk: true });
  await jest.advanceTimersByTimeAsync(6000);
  expect(onPosition.mock.calls).toEqual([[{ lat: 16.8, lng: 96.1 }]]);
  stop();
  expect(SystemLocation.clearWatch).toHaveBeenCalledWith(7);
  jest.useRealTimers();
});
