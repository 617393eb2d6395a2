import { renderHook, waitFor } from '@testing-library/react-native';
import { signInAs } from '@tests/signInAs';
import { client } from './client';
import { useKeyedLoad } from './useKeyedLoad';

it.each([
  ['reports a refused load', 422, 1],
  ['reports nothing when the load ends the session', 401, 0],
])('%s', async (_what, status, reports) => {
  await signInAs('teacher');
  school.reply('GET /lists', status, { success: false });
  school.reply('POST /auth/refresh', 401, { success: false });
  const onFailure = jest.fn();
  const { result } = renderHook(() => useKeyedLoad('lists', () => client.get('/lists'), { onFailure: onFailure }));
  await waitFor(() => expect(result.current.hasFailed).toBe(true));
  expect(onFailure).toHaveBeenCalledTimes(reports);
});
