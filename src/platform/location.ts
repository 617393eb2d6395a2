import * as Location from 'expo-location';
import type { FindPosition, FollowPosition, LocationError } from './locationTypes';

const LONGEST_WAIT_MS = 10_000;
const GREATEST_AGE_MS = 5 * 60_000;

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

/** The system may look for a position for minutes. */
function orNothing<Found>(search: Promise<Found>): Promise<Found | undefined> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => resolve(undefined), LONGEST_WAIT_MS);
    search.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

async function askForPosition(explain: () => Promise<boolean>) {
  const { granted, status, canAskAgain } = await Location.getForegroundPermissionsAsync();
  // Refused before, but not for good: the system asks once more, and lets the app speak first.
  const mustExplain = status === Location.PermissionStatus.DENIED && canAskAgain;
  if (!granted && mustExplain && !(await explain())) return 'permission_denied';
  if (!granted && !(await Location.requestForegroundPermissionsAsync()).granted) return 'permission_denied';
  const position =
    (await Location.getLastKnownPositionAsync({ maxAge: GREATEST_AGE_MS })) ??
    (await orNothing(Location.getCurrentPositionAsync({ accuracy: Location.Accuracy.Balanced })));
  return position ? { lat: position.coords.latitude, lng: position.coords.longitude } : 'unavailable';
}

export const findPosition: FindPosition = (explain) => askForPosition(explain).catch(() => 'unavailable');
