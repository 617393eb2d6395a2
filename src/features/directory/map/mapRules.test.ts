import { getDistanceKm } from '@/platform/getDistanceKm';
import type { GeoPoint, LocationError } from '@/platform/locationTypes';
import { readSchools } from '../directoryTypes';
import { formatDistanceKm } from './formatDistanceKm';
import { buildGeocodeQueries, pickPlace } from './geocoder';
import { areaOf, thinOut } from './mapAreas';
import { afterLocating, UNKNOWN_LOCATION } from './mapRegions';
import { listNearby, listWithoutMap } from './nearbySchools';
import type { SchoolMapPin } from './schoolMapPins';

const at = (lat: number, lng: number): GeoPoint => ({ lat, lng });
const DENIED = 'public.map.errors.permissionDenied';
const ELSEWHERE = 'public.map.errors.unsupportedRegion';

it.each<[string, GeoPoint | LocationError, string, string | undefined]>([
  ['on the edge of Yangon', at(17.1, 96.4), 'yangon', undefined],
  ['in Nay Pyi Taw', at(19.8, 96.2), 'nay pyi taw', undefined],
  ['just east of Mandalay', at(21.9, 96.35), 'yangon', ELSEWHERE],
  ['between the regions', at(18, 96.2), 'yangon', ELSEWHERE],
  ['nowhere, by the wish of the visitor', 'permission_denied', 'yangon', DENIED],
])('a visitor who is %s', (_where, found, code, noticeKey) => {
  const location = afterLocating({ ...UNKNOWN_LOCATION, coords: at(1, 1) }, found);
  expect(location).toMatchObject({ region: { code }, coords: found === 'permission_denied' ? at(1, 1) : found });
  expect(location.noticeKey).toBe(noticeKey);
});

it('measures and words distances', () => {
  expect(getDistanceKm(at(16.8661, 96.1951), at(21.9588, 96.0891))).toBeCloseTo(566.4, 0);
  const labels = [0.0004, 0.35, 0.9996, 1, 1.25, 12.34].map(formatDistanceKm);
  expect(labels).toEqual(['0 m', '350 m', '1000 m', '1.0 km', '1.3 km', '12.3 km']);
});

it('searches by each name and address once', () => {
  const school = { id: 1, name: 'Lotus', short_name: 'Lotus', address: 'No. 1, Pagoda Street' };
  expect(buildGeocodeQueries(school, 'Mandalay')).toEqual([
    'Lotus, Mandalay, Myanmar',
    'Lotus, No. 1, Pagoda Street',
    'No. 1, Pagoda Street, Mandalay, Myanmar',
    'No. 1, Pagoda Street',
  ]);
});

it('takes the place that looks most like a school, with a position or not', () => {
  const building = { class: 'building', lat: '1', lon: '1' };
  const school = { class: 'amenity', type: 'school', lat: '16.8', lon: '96.1' };
  const road = { class: 'highway', lat: '2', lon: '2' };
  expect(pickPlace([building, school])).toEqual(at(16.8, 96.1));
  expect(pickPlace([road, { class: 'place', lat: '3', lon: '3' }])).toEqual(at(3, 3));
  expect(pickPlace([building, { ...school, lat: undefined }])).toBeUndefined();
  expect(pickPlace([])).toBeUndefined();
});

it('shows all points beside what lies over the edges of the map', () => {
  const insets = { top: 100, right: 50, bottom: 300, left: 50 };
  const area = areaOf([at(16.8, 96.1), at(16.9, 96.3)], { width: 300, height: 800 }, insets);
  expect(area.south).toBeCloseTo(16.725);
  expect(area.north).toBeCloseTo(16.925);
  expect(area.west).toBeCloseTo(96.05);
  expect(area.east).toBeCloseTo(96.35);
});

it('draws what is in sight, and one pin where several would lie', () => {
  const seen = { south: 16, north: 17, west: 96, east: 97 };
  const points = { first: at(16.5, 96.5), below: at(16.501, 96.501), beside: at(16.7, 96.5), far: at(16.5, 97.4) };
  const drawn = thinOut(Object.keys(points) as (keyof typeof points)[], (name) => points[name], seen, 360);
  expect(drawn).toEqual(['first', 'beside']);
});

const KM = 1 / 111.195;
const pin = (id: number, km: number) =>
  ({ id, latitude: 16.8 + km * KM, longitude: 96.1, address: `${id}` }) as SchoolMapPin;

it('lists the schools within 5 km, the nearest first, and all where none is near', () => {
  const idsOf = ({ listed }: ReturnType<typeof listNearby>) => listed.map((one) => one.pin.id);
  const pins = [pin(1, 8), pin(2, 4.99), pin(3, 1)];
  expect(idsOf(listNearby(pins, at(16.8, 96.1)))).toEqual([3, 2]);
  expect(idsOf(listNearby(pins, at(16.7, 96.1)))).toEqual([3, 2, 1]);
  expect(idsOf(listNearby(pins, undefined))).toEqual([1, 2, 3]);
});

it('sorts the list in place of a map only once all schools are settled', () => {
  const schools = readSchools([{ id: 1 }, { id: 2 }, { id: '3' }]);
  const idsOf = (areSettled: boolean) =>
    listWithoutMap(schools, [pin(2, 4), pin(3, 1)], at(16.8, 96.1), areSettled).map(({ school }) => school.id);
  expect([idsOf(false), idsOf(true)]).toEqual([
    [1, 2, '3'],
    ['3', 2, 1],
  ]);
});
