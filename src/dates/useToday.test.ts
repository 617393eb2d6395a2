import { act, renderHook } from '@testing-library/react-native';
import { setClockBy } from './schoolClock';
import { useToday } from './useToday';

it('learns of midnight while the app stays in front, and of the right day from the school', () => {
  jest.useFakeTimers({ now: new Date(2027, 0, 1, 23, 59, 30) });
  const { result } = renderHook(useToday);
  expect(result.current).toBe('2027-01-01');
  act(() => jest.advanceTimersByTime(60_000));
  expect(result.current).toBe('2027-01-02');
  act(() => setClockBy('Tue, 05 Jan 2027 03:00:00 GMT'));
  expect(result.current).toBe('2027-01-05');
  jest.useRealTimers();
});
