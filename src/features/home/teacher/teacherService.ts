import { listOf, textOf } from '@/core/http/replies';
import type { ApiResponse } from '@/core/session/types';
import { getOr } from '@/features/classes/shared/requests';

/** A lesson of today. `status` is "completed", "ongoing" or any other word for what is to come. */
export type TodayClassItem = Record<'period_id' | 'grade' | 'period' | 'room' | 'time' | 'status', string>;
export type TodayClassesData = { total_classes: number; classes: TodayClassItem[] };

type RawClass = { [Field in keyof TodayClassItem]?: unknown };
type RawDay = { total_classes?: unknown; classes?: RawClass[] };

const normalizeTodayClassItem = (raw: RawClass): TodayClassItem => ({
  period_id: textOf(raw.period_id),
  grade: textOf(raw.grade),
  period: textOf(raw.period),
  room: textOf(raw.room),
  time: textOf(raw.time),
  status: textOf(raw.status),
});

function normalizeTodayClassesData(day?: RawDay | null): TodayClassesData {
  const classes = listOf(day?.classes).map(normalizeTodayClassItem);
  const total = day?.total_classes;
  return { total_classes: typeof total === 'number' ? total : classes.length, classes };
}

export const teacherService = {
  async getTodayClasses(): Promise<ApiResponse<TodayClassesData>> {
    const reply = await getOr<RawDay>({}, '/teacher/today-classes');
    return { ...reply, data: normalizeTodayClassesData(reply.data) };
  },
};
