import {
  buildAttendanceLocationDisplay,
  findNearestAttendanceLocation,
  readAttendanceLocations,
} from './attendanceLocations';
import { canUseLocationBasedTeacherAttendance } from './teacherType';

const METERS_A_DEGREE = (6371000 * Math.PI) / 180;
const HERE = { lat: 0, lng: 0 };
const place = (id: string, metersAway: number) => ({
  id,
  name: '',
  latitude: metersAway / METERS_A_DEGREE,
  longitude: 0,
  attendance_allow_range: 100,
});

it('leaves out places that cannot be used, and numbers the others as the server does', () => {
  const point = { latitude: 1, longitude: 2, attendance_allow_range: 0 };
  const locations = {
    1: { ...point, latitude: '' },
    2: { ...point, name: ' Gate ' },
    5: { ...point, latitude: '1', id: 7 },
  };
  expect(readAttendanceLocations({ locations })).toEqual([
    { ...point, id: 'location-2', name: 'Gate' },
    { ...point, id: '7', name: '' },
  ]);
});

it('takes the single place of older schools only when there is no list', () => {
  const point = { latitude: 1, longitude: 2, attendance_allow_range: 50 };
  expect(readAttendanceLocations({ ...point, locations: [] })).toEqual([{ ...point, id: 'default', name: '' }]);
  expect(readAttendanceLocations({ ...point, locations: [{}] })).toEqual([]);
  expect(readAttendanceLocations(null)).toEqual([]);
});

it('decides by exact distances and shows whole metres', () => {
  const locations = [place('a', 100.4), place('b', 99.6)];
  const nearest = findNearestAttendanceLocation(HERE, locations);
  expect(nearest).toMatchObject({ location: { id: 'b' }, isWithinRange: true });
  expect(buildAttendanceLocationDisplay(HERE, locations, nearest)).toMatchObject([
    { id: 'a', distanceMeters: 100, isNearest: false, isWithinRange: false },
    { id: 'b', distanceMeters: 100, isNearest: true, isWithinRange: true },
  ]);
  expect(findNearestAttendanceLocation(HERE, [place('first', 5), place('second', 5)])?.location.id).toBe('first');
});

it('keeps part-time teachers from checking in, however the server writes it', () => {
  for (const type of ['part_time', 'Part-Time', ' part  time ', 'PartTime']) {
    expect([type, canUseLocationBasedTeacherAttendance(type)]).toEqual([type, false]);
  }
  for (const type of [null, undefined, ' ', 'full_time', 'contract', 'part__time']) {
    expect([type, canUseLocationBasedTeacherAttendance(type)]).toEqual([type, true]);
  }
});
