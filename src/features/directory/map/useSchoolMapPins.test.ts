import { act, renderHook } from '@testing-library/react-native';
import { readSchools } from '../directoryTypes';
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
