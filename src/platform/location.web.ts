import type { FollowPosition } from './locationTypes';

/** The browser asks for permission by itself. The library's version keeps errors to itself. */
export const followPosition: FollowPosition = ({ onPosition, onError }) => {
  const watch = navigator.geolocation.watchPosition(
    ({ coords }) => onPosition({ lat: coords.latitude, lng: coords.longitude }),
    ({ code, PERMISSION_DENIED }) => onError(code === PERMISSION_DENIED ? 'permission_denied' : 'unavailable'),
    { enableHighAccuracy: true, maximumAge: 2000, timeout: 20_000 },
  );
  return () => navigator.geolocation.clearWatch(watch);
};
