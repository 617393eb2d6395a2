import { field, numberOf, record, rows, textOf } from '@/core/reading/readers';
import { getDistanceKm } from '@/platform/getDistanceKm';
import type { GeoPoint } from '@/platform/locationTypes';

/** A place at which people may check in, and how many metres away from it. */
export type AttendanceLocation = {
  id: string;
  name: string;
  latitude: number;
  longitude: number;
  attendance_allow_range: number;
};

/** A location as it is shown: distances in whole metres, none without a position. */
export type AttendanceLocationView = AttendanceLocation & {
  distanceMeters: number | null;
  isNearest: boolean;
  isWithinRange: boolean;
};

type NearestAttendanceLocation = {
  location: AttendanceLocation;
  distanceMeters: number;
  isWithinRange: boolean;
};

const readPlace = record({
  id: textOf,
  name: textOf,
  latitude: numberOf,
  longitude: numberOf,
  attendance_allow_range: numberOf,
});

/** Places that cannot be used are left out. Schools with a single place may still have it beside the list. */
export function readAttendanceLocations(sent: unknown): AttendanceLocation[] {
  const listed = field('locations', rows(readPlace))(sent);
  const places = listed.length > 0 ? listed : [{ ...readPlace(sent), id: 'default', name: '' }];
  return places.flatMap(({ id, name, latitude, longitude, attendance_allow_range: range }, index) => {
    if (latitude === undefined || longitude === undefined || range === undefined || range < 0) return [];
    return [{ id: id || `location-${index + 1}`, name, latitude, longitude, attendance_allow_range: range }];
  });
}

const getDistanceMeters = (from: GeoPoint, { latitude, longitude }: AttendanceLocation) =>
  1000 * getDistanceKm(from, { lat: latitude, lng: longitude });

export function findNearestAttendanceLocation(
  point: GeoPoint | null,
  locations: AttendanceLocation[],
): NearestAttendanceLocation | null {
  if (!point) return null;
  let nearest: NearestAttendanceLocation | null = null;
  for (const location of locations) {
    const distanceMeters = getDistanceMeters(point, location);
    if (!nearest || distanceMeters < nearest.distanceMeters) {
      nearest = { location, distanceMeters, isWithinRange: distanceMeters <= location.attendance_allow_range };
    }
  }
  return nearest;
}

/** The nearest first; without a position in the school's own order. */
export function buildAttendanceLocationDisplay(
  point: GeoPoint | null,
  locations: AttendanceLocation[],
  nearest: NearestAttendanceLocation | null,
): AttendanceLocationView[] {
  return locations
    .map((location) => {
      const distance = point && getDistanceMeters(point, location);
      return {
        ...location,
        distanceMeters: distance === null ? null : Math.round(distance),
        isNearest: location.id === nearest?.location.id,
        // The exact distance decides: 100.4 metres are shown as 100, but lie outside 100.
        isWithinRange: distance !== null && distance <= location.attendance_allow_range,
      };
    })
    .sort((a, b) => (a.distanceMeters ?? 0) - (b.distanceMeters ?? 0));
}
