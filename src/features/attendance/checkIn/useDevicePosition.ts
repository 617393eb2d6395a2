import { useCallback, useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { followPosition } from '@/platform/location';
import type { GeoPoint, LocationError } from '@/platform/locationTypes';

const LONGEST_SEARCH_MS = 20_000;

type DevicePosition = { point: GeoPoint | null; error: LocationError | null; isSeeking: boolean };

/** Follows the device while it is wanted and the app is in the foreground. An error keeps the last position. */
export function useDevicePosition(isWanted: boolean) {
  const [position, setPosition] = useState<DevicePosition>({ point: null, error: null, isSeeking: true });
  const [search, setSearch] = useState<{ mayAsk: boolean } | null>({ mayAsk: true });

  useEffect(() => {
    // The system's question itself sends the app to the background and back: asking again then would never end.
    const subscription = AppState.addEventListener('change', (state) =>
      setSearch(state === 'active' ? { mayAsk: false } : null),
    );
    return () => subscription.remove();
  }, []);

  useEffect(() => {
    if (!isWanted || !search) return;
    setPosition((last) => ({ ...last, isSeeking: true }));
    const onError = (error: LocationError) => {
      clearTimeout(timer);
      setPosition((last) => ({ ...last, error, isSeeking: false }));
    };
    const onPosition = (point: GeoPoint) => {
      clearTimeout(timer);
      setPosition({ point, error: null, isSeeking: false });
    };
    const timer = setTimeout(() => onError('unavailable'), LONGEST_SEARCH_MS);
    const stop = followPosition({ onPosition, onError }, search);
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [isWanted, search]);

  const seekAgain = useCallback(() => setSearch({ mayAsk: true }), []);
  return { ...position, seekAgain };
}
