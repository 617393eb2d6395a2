import SystemLocation from '@react-native-community/geolocation';
import * as Location from 'expo-location';
import type { FindPosition, FollowPosition, GeoPoint, LocationError } from './locationTypes';

// Google's services know soonest where a phone is, but many phones come without them: those never answer, or refuse. Then
// the system itself is asked.

const LONGEST_WAIT_MS = 10_000;
const GREATEST_AGE_MS = 5 * 60_000;
const PATIENCE_MS = 5000;

type Position = { coords: { latitude: number; longitude: number } };
const toPoint = ({ coords }: Position): GeoPoint => ({ lat: coords.latitude, lng: coords.longitude });

const askSystem = () =>
  SystemLocation.setRNConfiguration({ skipPermissionRequests: true, locationProvider: 'android' });

function followBySystem(onPosition: (position: Position) => void, onError: () => void) {
  askSystem();
  const watch = SystemLocation.watchPosition(onPosition, onError, { enableHighAccuracy: true, distanceFilter: 10 });
  return () => SystemLocation.clearWatch(watch);
}

const findBySystem = () =>
  new Promise<Position>((resolve, reject) => {
    askSystem();
    SystemLocation.getCurrentPosition(resolve, reject, { maximumAge: GREATEST_AGE_MS, timeout: LONGEST_WAIT_MS });
  });

export const followPosition: FollowPosition = ({ onPosition, onError }, { mayAsk }) => {
  let isStopped = false;
  let subscription: Location.LocationSubscription | undefined;
  let patience: ReturnType<typeof setTimeout> | undefined;
  let stopSystem: (() => void) | undefined;
  const fail = (reason: LocationError) => {
    if (!isStopped) onError(reason);
  };
  const report = (position: Position) => {
    clearTimeout(patience);
    if (!isStopped) onPosition(toPoint(position));
  };
  const turnToSystem = () => {
    clearTimeout(patience);
    if (!isStopped) stopSystem ??= followBySystem(report, () => fail('unavailable'));
  };

  const start = async () => {
    const askForPermission = mayAsk
      ? Location.requestForegroundPermissionsAsync
      : Location.getForegroundPermissionsAsync;
    const { granted, android } = await askForPermission();
    // An approximate position is good for a part of the town, not for a school.
    if (!granted || android?.accuracy === 'coarse') return fail('permission_denied');
    patience = setTimeout(turnToSystem, PATIENCE_MS);
    subscription = await Location.watchPositionAsync(
      {
        accuracy: Location.Accuracy.High,
        distanceInterval: 10,
        timeInterval: 2000,
        mayShowUserSettingsDialog: mayAsk,
      },
      (position) => {
        stopSystem?.();
        report(position);
      },
      () => fail('unavailable'),
    );
    if (isStopped) stop();
  };
  const stop = () => {
    isStopped = true;
    clearTimeout(patience);
    subscription?.remove();
    stopSystem?.();
  };
  start().catch(turnToSystem);
  return stop;
};

/** The system may look for a position for minutes. */
function orNothing<Found>(search: Promise<Found>): Promise<Found | undefined> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => resolve(undefined), LONGEST_WAIT_MS);
    search.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

const findByGoogle = async () =>
  (await Location.getLastKnownPositionAsync({ maxAge: GREATEST_AGE_MS })) ??
  (await orNothing(Location.getCurrentPositionAsync({ accuracy: Location.Accuracy.Balanced })));

async function askForPosition(explain: () => Promise<boolean>) {
  const { granted, status, canAskAgain } = await Location.getForegroundPermissionsAsync();
  // Refused before, but not for good: the system asks once more, and lets the app speak first.
  const mustExplain = status === Location.PermissionStatus.DENIED && canAskAgain;
  if (!granted && mustExplain && !(await explain())) return 'permission_denied';
  if (!granted && !(await Location.requestForegroundPermissionsAsync()).granted) return 'permission_denied';
  return toPoint((await findByGoogle().catch(() => undefined)) ?? (await findBySystem()));
}

export const findPosition: FindPosition = (explain) => askForPosition(explain).catch(() => 'unavailable');
