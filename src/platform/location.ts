import * as Location from 'expo-location';
import type { FollowPosition, LocationError } from './locationTypes';

export const followPosition: FollowPosition = ({ onPosition, onError }, { mayAsk }) => {
  let isStopped = false;
  let subscription: Location.LocationSubscription | undefined;
  const fail = (reason: LocationError) => {
    if (!isStopped) onError(reason);
  };

  const start = async () => {
    const askForPermission = mayAsk
      ? Location.requestForegroundPermissionsAsync
      : Location.getForegroundPermissionsAsync;
    const { granted, android } = await askForPermission();
    // An approximate position is good for a part of the town, not for a school.
    if (!granted || android?.accuracy === 'coarse') return fail('permission_denied');
    subscription = await Location.watchPositionAsync(
      {
        accuracy: Location.Accuracy.High,
        distanceInterval: 10,
        timeInterval: 2000,
        mayShowUserSettingsDialog: mayAsk,
      },
      ({ coords }) => {
        if (!isStopped) onPosition({ lat: coords.latitude, lng: coords.longitude });
      },
      () => fail('unavailable'),
    );
    if (isStopped) subscription.remove();
  };
  start().catch(() => fail('unavailable'));

  return () => {
    isStopped = true;
    subscription?.remove();
  };
};
