import { NavigationContext, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { watchAppState } from '@tests/appState';
import { setToday } from '@tests/clock';
import { signInAs } from '@tests/signInAs';
import { createElement, type PropsWithChildren } from 'react';
import { client } from './client';
import { useKeyedLoad } from './useKeyedLoad';

it.each([
  ['reports a refused load', 422, true, 1],
  ['reports nothing when the load ends the session', 401, true, 0],
  ['reports nothing over another screen', 422, false, 0],
])('%s', async (_what, status, isFocused, reports) => {
  await signInAs('teacher');
  school.reply('GET /lists', status, { success: false });
  school.reply('POST /auth/refresh', 401, { success: false });
  const onFailure = jest.fn();
  const navigation = { isFocused: () => isFocused, addListener: () => () => {} };
  const wrapper = ({ children }: PropsWithChildren) =>
    createElement(NavigationContext, { value: navigation as unknown as NavigationProp<ParamListBase> }, children);
  const load = () => useKeyedLoad('lists', () => client.get('/lists'), { onFailure });
  const { result } = renderHook(load, { wrapper });
  await waitFor(() => expect(result.current.hasFailed).toBe(true));
  expect(onFailure).toHaveBeenCalledTimes(reports);
});

it('keeps to the key on the screen when somebody refreshes an earlier one', async () => {
  const { result, rerender } = renderHook((key: string) => useKeyedLoad(key, async () => key), { initialProps: 'May' });
  await waitFor(() => expect(result.current.data).toBe('May'));
  const { refresh } = result.current;
  rerender('June');
  await act(refresh);
  expect(result.current).toMatchObject({ data: 'June', status: 'ready' });
});

it('loads again when the user comes back to where nothing could be loaded, and only there', async () => {
  const enter = watchAppState();
  const fetchData = jest.fn().mockRejectedValueOnce(new Error('Offline')).mockResolvedValue('lists');
  const { result } = renderHook(() => useKeyedLoad('lists', fetchData));
  await waitFor(() => expect(result.current.hasFailed).toBe(true));
  await enter('active');
  expect(result.current).toMatchObject({ data: 'lists', hasFailed: false });
  await enter('active');
  expect(fetchData).toHaveBeenCalledTimes(2);
});

it('loads nothing again for a quick look around, unless something was sent meanwhile', async () => {
  setToday(new Date(2027, 0, 4, 8));
  await signInAs('teacher');
  let comeBack = () => {};
  const addListener = (_event: string, listener: () => void) => {
    comeBack = listener;
    return () => {};
  };
  const navigation = { isFocused: () => true, addListener } as unknown as NavigationProp<ParamListBase>;
  const wrapper = ({ children }: PropsWithChildren) =>
    createElement(NavigationContext, { value: navigation }, children);
  const fetchData = jest.fn(async () => 'Lesson 1');
  const { result } = renderHook(() => useKeyedLoad('today', fetchData, { refreshesOnReturn: true }), { wrapper });
  await waitFor(() => expect(result.current.data).toBe('Lesson 1'));
  const loadsAfter = async (happen: () => unknown) => {
    await happen();
    await act(async () => comeBack());
    return fetchData.mock.calls.length;
  };
  expect(await loadsAfter(() => jest.setSystemTime(new Date(2027, 0, 4, 8, 0, 29)))).toBe(1);
  expect(await loadsAfter(() => client.post('/teacher/logout').catch(() => {}))).toBe(2);
  expect(await loadsAfter(() => jest.setSystemTime(new Date(2027, 0, 4, 8, 1)))).toBe(3);
  jest.useRealTimers();
});

it('loads again for whoever comes back to the app after a while', async () => {
  const enter = watchAppState();
  setToday(new Date(2027, 0, 4, 8));
  const fetchData = jest.fn(async () => 'Lesson 1');
  renderHook(() => useKeyedLoad('today', fetchData));
  await enter('active');
  expect(fetchData).toHaveBeenCalledTimes(1);
  jest.setSystemTime(new Date(2027, 0, 4, 9));
  await enter('active');
  expect(fetchData).toHaveBeenCalledTimes(2);
  await enter('active');
  expect(fetchData).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

it('gives no old data to whoever comes back after a while, where only the newest count', async () => {
  const enter = watchAppState();
  setToday(new Date(2027, 0, 4, 8));
  let fail = () => {};
  const answer = new Promise<string>((_resolve, reject) => {
    fail = () => reject(new Error('Offline'));
  });
  const fetchData = jest.fn().mockResolvedValueOnce('Unpaid').mockReturnValueOnce(answer).mockResolvedValue('Paid');
  const { result } = renderHook(() => useKeyedLoad('fees', fetchData, { givesOnlyNewest: true }));
  await waitFor(() => expect(result.current.data).toBe('Unpaid'));
  jest.setSystemTime(new Date(2027, 0, 4, 9));
  await enter('active');
  expect(result.current).toMatchObject({ data: undefined, status: 'loading' });
  await act(async () => fail());
  expect(result.current).toMatchObject({ data: undefined, status: 'ready', hasFailed: true });
  await act(result.current.reload);
  expect(result.current.data).toBe('Paid');
  jest.useRealTimers();
});

it('never lets a load that began before a change undo it, and repeats it once however much was changed', async () => {
  let requests = ['pending'];
  const answers: (() => void)[] = [];
  const fetchData = () => {
    const sent = requests;
    return new Promise<string[]>((resolve) => answers.push(() => resolve(sent)));
  };
  const { result } = renderHook(() => useKeyedLoad('leave', fetchData));
  const answer = () => act(async () => answers.shift()?.());
  await answer();
  act(() => void result.current.refresh());
  requests = [];
  for (const _tap of [1, 2, 3]) act(() => result.current.change(() => requests));
  expect(answers).toHaveLength(1);
  await answer();
  expect(result.current).toMatchObject({ data: [], status: 'refreshing' });
  await answer();
  expect(result.current).toMatchObject({ data: [], status: 'ready' });
});
