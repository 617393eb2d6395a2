import type { GeoPoint, LocationError } from '@/platform/locationTypes';

/** A region whose schools the map can show; `code` is its name for the directory. */
type MapRegionBox = {
  name: string;
  code: string;
  center: GeoPoint;
  latMin: number;
  latMax: number;
  lngMin: number;
  lngMax: number;
};

const YANGON: MapRegionBox = {
  name: 'Yangon',
  code: 'yangon',
  center: { lat: 16.8661, lng: 96.1951 },
  latMin: 16.7,
  latMax: 17.1,
  lngMin: 96.0,
  lngMax: 96.4,
};
const REGIONS: MapRegionBox[] = [
  YANGON,
  {
    name: 'Mandalay',
    code: 'mandalay',
    center: { lat: 21.9588, lng: 96.0891 },
    latMin: 21.8,
    latMax: 22.1,
    lngMin: 96.0,
    lngMax: 96.3,
  },
  {
    name: 'Nay Pyi Taw',
    code: 'nay pyi taw',
    center: { lat: 19.7633, lng: 96.0785 },
    latMin: 19.6,
    latMax: 20.0,
    lngMin: 96.0,
    lngMax: 96.3,
  },
];

const findRegion = ({ lat, lng }: GeoPoint) =>
  REGIONS.find(
    ({ latMin, latMax, lngMin, lngMax }) => lat >= latMin && lat <= latMax && lng >= lngMin && lng <= lngMax,
  );

export type MapLocation = {
  /** Whose schools the map shows. */
  region: MapRegionBox;
  /** The last known position of the visitor. */
  coords?: GeoPoint;
  isPermitted: boolean;
  /** Whether the first search has found the visitor. */
  hasBegunNear?: boolean;
  /** What the visitor should know about it. */
  noticeKey?: string;
};

export const UNKNOWN_LOCATION: MapLocation = { region: YANGON, isPermitted: false };

/** What the map knows after it has asked where the visitor is. Whoever is in no region sees Yangon's schools. */
export function afterLocating(last: MapLocation, found: GeoPoint | LocationError): MapLocation {
  const isPermitted = found !== 'permission_denied';
  const hasBegunNear = last.hasBegunNear ?? typeof found !== 'string';
  if (typeof found === 'string') {
    const noticeKey = `public.map.errors.${isPermitted ? 'unableToGetLocation' : 'permissionDenied'}`;
    return { region: YANGON, coords: last.coords, isPermitted, hasBegunNear, noticeKey };
  }
  const region = findRegion(found);
  const noticeKey = region ? undefined : 'public.map.errors.unsupportedRegion';
  return { region: region ?? YANGON, coords: found, isPermitted, hasBegunNear, noticeKey };
}
