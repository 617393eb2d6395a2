import { act, renderHook } from '@testing-library/react-native';
import { useToday } from './useToday';

it('learns of midnight while the app stays in front', () => {
  jest.useFakeTimers({ now: new Date(2027, 0, 1, 23, 59, 30) });
  const { result } = renderHook(useToday);
  expect(result.current).toBe('2027-01-01');
  act(() => jest.advanceTimersByTime(60_000));
  expect(result.current).toBe('2027-01-02');
  jest.useRealTimers();
});
