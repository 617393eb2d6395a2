import { useMemo } from 'react';
import { soon } from '@/core/http/soon';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import {
  type AttendanceLocation,
  buildAttendanceLocationDisplay,
  findNearestAttendanceLocation,
} from './attendanceLocations';
import { schoolAttendanceService } from './schoolAttendanceService';
import { useDevicePosition } from './useDevicePosition';
import { type CheckInRole, useOwnDay } from './useOwnDay';

const NOWHERE: AttendanceLocation[] = [];

/**
 * Everything about checking in for the day: where the school and the device are, today's times and the requests.
 * `card` is what `TeacherAttendanceCard` shows. Nothing is asked for, of the device or the server, while not enabled.
 */
export function useSelfCheckIn(role: CheckInRole, isEnabled = true) {
  const position = useDevicePosition(isEnabled);
  const school = useKeyedLoad(isEnabled ? role : null, () => soon(schoolAttendanceService.getSchoolAttendanceData()));
  const day = useOwnDay(role, isEnabled);

  // After a failed load nobody checks in by settings that may no longer hold.
  const locations = (!school.hasFailed && school.data) || NOWHERE;
  const view = useMemo(() => {
    const nearest = findNearestAttendanceLocation(position.point, locations);
    return {
      canMarkAttendance: nearest?.isWithinRange ?? false,
      attendanceLocations: buildAttendanceLocationDisplay(position.point, locations, nearest),
    };
  }, [position.point, locations]);

  const schoolConfigLoading = school.data === undefined && !school.hasFailed;
  return {
    card: {
      ...view,
      ...day.times,
      schoolConfigLoading,
      schoolConfigError: !schoolConfigLoading && locations.length === 0,
      currentLocation: position.point,
      isResolvingLocation: position.isSeeking,
      locationError: position.error,
    },
    onRefresh: async () => {
      position.seekAgain();
      await Promise.all([school.refresh(), day.refresh()]);
    },
  };
}

export type SelfCheckInState = ReturnType<typeof useSelfCheckIn>['card'];
