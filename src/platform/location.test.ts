import * as Location from 'expo-location';
import { followPosition } from './location';

jest.mock('expo-location', () => ({
  Accuracy: { High: 4 },
  requestForegroundPermissionsAsync: jest.fn(),
  watchPositionAsync: jest.fn(),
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
