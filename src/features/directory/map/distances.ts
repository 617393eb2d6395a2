import type { GeoPoint } from '@/platform/locationTypes';

const EARTH_DIAMETER_KM = 12_742;

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** As the crow flies. */
export function getDistanceKm(from: GeoPoint, to: GeoPoint): number {
  const part =
    Math.sin(toRadians(to.lat - from.lat) / 2) ** 2 +
    Math.cos(toRadians(from.lat)) * Math.cos(toRadians(to.lat)) * Math.sin(toRadians(to.lng - from.lng) / 2) ** 2;
  return EARTH_DIAMETER_KM * Math.atan2(Math.sqrt(part), Math.sqrt(1 - part));
}

export const formatDistanceKm = (km: number) =>
  km < 1 ? `${Math.round(km * 1000)} m` : `${(Math.round(km * 10) / 10).toFixed(1)} km`;
