import { useMemo, useState } from 'react';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import {
  type AttendanceLocation,
  buildAttendanceLocationDisplay,
  findNearestAttendanceLocation,
  parseSchoolAttendanceLocations,
} from './attendanceLocations';
import { schoolAttendanceService } from './schoolAttendanceService';
import { useDevicePosition } from './useDevicePosition';
import { type CheckInRole, useOwnDay } from './useOwnDay';

const NOWHERE: AttendanceLocation[] = [];

async function loadLocations() {
  const { success, data } = await schoolAttendanceService.getSchoolAttendanceData();
  return success ? parseSchoolAttendanceLocations(data) : NOWHERE;
}

/**
 * Everything about checking in for the day: where the school and the device are, today's times and the requests.
 * `card` is what `TeacherAttendanceCard` shows. Nothing is asked for, of the device or the server, while not enabled.
 */
export function useSelfCheckIn(role: CheckInRole, isEnabled = true) {
  const position = useDevicePosition(isEnabled);
  // A failed load leaves no location: nobody checks in by settings that may no longer hold.
  const school = useKeyedLoad(isEnabled ? role : null, () => loadLocations().catch(() => NOWHERE));
  const { readDay, ...day } = useOwnDay(role, isEnabled);
  const [refreshing, setRefreshing] = useState(false);

  const locations = school.data ?? NOWHERE;
  const view = useMemo(() => {
    const nearest = findNearestAttendanceLocation(position.point, locations);
    return {
      canMarkAttendance: nearest?.isWithinRange ?? false,
      attendanceLocations: buildAttendanceLocationDisplay(position.point, locations, nearest),
    };
  }, [position.point, locations]);

  const onRefresh = async () => {
    if (!isEnabled) return;
    setRefreshing(true);
    position.seekAgain();
    await Promise.all([school.refresh(), readDay()]);
    setRefreshing(false);
  };

  return {
    card: {
      ...view,
      schoolConfigLoading: school.data === undefined,
      schoolConfigError: school.data?.length === 0,
      currentLocation: position.point,
      isResolvingLocation: position.isSeeking,
      locationError: position.error,
      ...day,
    },
    refreshing,
    onRefresh,
  };
}

export type SelfCheckInState = ReturnType<typeof useSelfCheckIn>['card'];
