import { defineRoutes } from '@/navigation/defineRoutes';
import { TakeAttendanceScreen } from './taking/TakeAttendanceScreen';
import type { TakeAttendanceParams } from './taking/takingTypes';

export type TakingParams = { TakeAttendance: TakeAttendanceParams | undefined };

export const takingRoutes = defineRoutes<TakingParams>({
  TakeAttendance: { getComponent: () => TakeAttendanceScreen, cardColor: '#E8F4F8' },
});
