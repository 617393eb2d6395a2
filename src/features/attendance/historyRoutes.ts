import type { RecordId } from '@/core/types';
import { defineRoutes } from '@/navigation/defineRoutes';
import { AttendanceScreen } from './guardian/AttendanceScreen';
import { AttendanceHistoryScreen } from './history/AttendanceHistoryScreen';
import { AttendanceHistorySelectionScreen } from './history/AttendanceHistorySelectionScreen';
import { ClassAttendanceHistoryScreen } from './history/ClassAttendanceHistoryScreen';

export type HistoryParams = {
  /** That of the guardian's child. */
  Attendance: undefined;
  AttendanceHistorySelection: undefined;
  AttendanceHistory: undefined;
  ClassAttendanceHistory: { classId?: RecordId } | undefined;
};

export const historyRoutes = defineRoutes<HistoryParams>({
  Attendance: { getComponent: () => AttendanceScreen, cardColor: '#E8F4F8' },
  AttendanceHistorySelection: { getComponent: () => AttendanceHistorySelectionScreen, cardColor: '#E8F4F8' },
  AttendanceHistory: { getComponent: () => AttendanceHistoryScreen, cardColor: '#E8F4F8' },
  ClassAttendanceHistory: { getComponent: () => ClassAttendanceHistoryScreen, cardColor: '#F5F3FF' },
});
