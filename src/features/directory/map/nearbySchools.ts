import { getDistanceKm } from '@/platform/getDistanceKm';
import type { GeoPoint } from '@/platform/locationTypes';
import type { SchoolSummary } from '../directoryTypes';
import { pointOf, type SchoolMapPin } from './schoolMapPins';

export const NEARBY_KM = 5;

export type PlacedSchool = { pin: SchoolMapPin; distanceKm?: number };
/** What a row shows; address and distance are known once the school has been found. */
export type SchoolRowRecord = { school: SchoolSummary; address?: string; distanceKm?: number };

/** The schools near the visitor, the nearest first; all of them when none is near or nobody knows where the visitor is. */
export function listNearby(pins: SchoolMapPin[], coords: GeoPoint | undefined) {
  const all: PlacedSchool[] = pins.map((pin) => ({
    pin,
    distanceKm: coords && getDistanceKm(coords, pointOf(pin)),
  }));
  if (coords) all.sort((a, b) => (a.distanceKm ?? 0) - (b.distanceKm ?? 0));
  const near = all.filter(({ distanceKm }) => distanceKm !== undefined && distanceKm <= NEARBY_KM);
  return { all, listed: near.length > 0 ? near : all, areNear: near.length > 0 };
}

/** All schools for where there is no map. While some are still looked for, none changes its place. */
export function listWithoutMap(
  schools: SchoolSummary[],
  pins: SchoolMapPin[],
  coords: GeoPoint | undefined,
  areSettled: boolean,
): SchoolRowRecord[] {
  const placed = new Map(listNearby(pins, coords).all.map((one) => [String(one.pin.id), one]));
  const rows = schools.map((school) => {
    const { pin, distanceKm } = placed.get(String(school.id)) ?? {};
    return { school, address: pin?.address, distanceKm };
  });
  const placeOf = ({ distanceKm = Number.MAX_VALUE }: SchoolRowRecord) => distanceKm;
  return areSettled ? rows.sort((a, b) => placeOf(a) - placeOf(b)) : rows;
}
