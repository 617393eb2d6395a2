import type { GeoPoint } from './locationTypes';

const EARTH_DIAMETER_KM = 12_742;

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;
const halfSine = (degrees: number) => Math.sin(toRadians(degrees) / 2) ** 2;

/** Along the surface of the earth, by the haversine formula. */
export function getDistanceKm(from: GeoPoint, to: GeoPoint): number {
  const part =
    halfSine(to.lat - from.lat) +
    Math.cos(toRadians(from.lat)) * Math.cos(toRadians(to.lat)) * halfSine(to.lng - from.lng);
  return EARTH_DIAMETER_KM * Math.atan2(Math.sqrt(part), Math.sqrt(1 - part));
}
