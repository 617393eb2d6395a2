import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import { watchAppState } from '@tests/appState';
import { createElement } from 'react';
import { store } from '@/platform/store';
import { readSchools } from '../directoryTypes';
import type { SchoolMapPin } from './schoolMapPins';
import { useSchoolMapPins } from './useSchoolMapPins';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('looks again for the schools of which no answer came, and not for one that cannot be found', async () => {
  const schools = readSchools([{ id: 102 }, { id: 103 }, { id: 110 }]);
  school.drop('GET /search', 1);
  school.drop('GET /api/app/bypass/schools/103', 1);
  const { result } = renderHook(() => useSchoolMapPins(schools, 'Yangon'));
  await act(() => jest.advanceTimersByTimeAsync(20_000));
  expect(result.current).toMatchObject({ status: 'failed', pins: [], done: 1 });

  const searches = school.requestsTo('GET /search').length;
  await act(async () => {
    void result.current.retry();
    await jest.advanceTimersByTimeAsync(20_000);
  });
  expect(result.current).toMatchObject({ status: 'ready', pins: [{ id: 102 }, { id: 103 }], done: 3 });
  expect(school.requestsTo('GET /search')).toHaveLength(searches + 2);
});

it('looks for no more schools while the visitor is elsewhere, and for the others on return', async () => {
  watchAppState();
  const schools = readSchools([{ id: 102 }, { id: 103 }, { id: 104 }]);
  const screen = { isFocused: true, onFocus: () => {} };
  const navigation = {
    isFocused: () => screen.isFocused,
    addListener: (_event: string, listener: () => void) => {
      screen.onFocus = listener;
      return () => undefined;
    },
  };
  const { result } = renderHook(() => useSchoolMapPins(schools, 'Yangon'), {
    wrapper: ({ children }) => createElement(NavigationContext.Provider, { value: navigation as never }, children),
  });
  await act(() => jest.advanceTimersByTimeAsync(10));
  screen.isFocused = false;
  await act(() => jest.advanceTimersByTimeAsync(20_000));
  expect(result.current).toMatchObject({ status: 'placing', done: 1, total: 3 });
  screen.isFocused = true;
  await act(async () => {
    screen.onFocus();
    await jest.advanceTimersByTimeAsync(20_000);
  });
  expect(result.current).toMatchObject({ status: 'ready', done: 3 });
});

it('finds a school anew that has moved, once somebody looks at it', async () => {
  const entry = { address: 'Where it was', latitude: 1, longitude: 1 };
  await store.setItem('@public_school_geocode:v2:105', JSON.stringify(entry));
  const { result } = renderHook(() => useSchoolMapPins(readSchools([{ id: 105 }]), 'Yangon'));
  await act(() => jest.advanceTimersByTimeAsync(10));
  expect(result.current.pins).toMatchObject([entry]);
  await act(async () => {
    void result.current.check(result.current.pins[0] as SchoolMapPin);
    await jest.advanceTimersByTimeAsync(2000);
  });
  expect(result.current.pins).toMatchObject([
    { address: expect.stringContaining('Insein'), latitude: expect.closeTo(17, 0) },
  ]);
});
