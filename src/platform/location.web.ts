import type { FindPosition, FollowPosition, GeoPoint, LocationError } from './locationTypes';

const reasonOf = ({ code, PERMISSION_DENIED }: GeolocationPositionError): LocationError =>
  code === PERMISSION_DENIED ? 'permission_denied' : 'unavailable';

/** The browser asks for permission by itself. The library's version keeps errors to itself. */
export const followPosition: FollowPosition = ({ onPosition, onError }) => {
  // Some browsers tell no page where they are, and lack all of it.
  if (!navigator.geolocation) {
    onError('unavailable');
    return () => {};
  }
  const watch = navigator.geolocation.watchPosition(
    ({ coords }) => onPosition({ lat: coords.latitude, lng: coords.longitude }),
    (error) => onError(reasonOf(error)),
    { enableHighAccuracy: true, maximumAge: 2000, timeout: 20_000 },
  );
  return () => navigator.geolocation.clearWatch(watch);
};

export const findPosition: FindPosition = () =>
  new Promise<GeoPoint | LocationError>((resolve) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ lat: coords.latitude, lng: coords.longitude }),
      (error) => resolve(reasonOf(error)),
      { enableHighAccuracy: false, maximumAge: 5 * 60_000, timeout: 10_000 },
    ),
  ).catch(() => 'unavailable');
