import { act } from '@testing-library/react-native';
import * as location from '@/platform/location';
import type { LocationError, PositionWatcher } from '@/platform/locationTypes';

const SCHOOL_GATE = { lat: 16.8409, lng: 96.1735 };
const METERS_A_DEGREE = 111_195;

/** Stands for the phone's position, which is unknown until somebody walks. To be called before anything is drawn. */
export function watchPosition() {
  let phone: PositionWatcher;
  const followPosition = jest.spyOn(location, 'followPosition').mockImplementation((watcher) => {
    phone = watcher;
    return () => {};
  });
  return {
    followPosition,
    walkTo: (metersAway: number) =>
      act(() => phone.onPosition({ ...SCHOOL_GATE, lat: SCHOOL_GATE.lat + metersAway / METERS_A_DEGREE })),
    fail: (error: LocationError) => act(() => phone.onError(error)),
  };
}
