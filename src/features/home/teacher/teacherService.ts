import { ask } from '@/core/http/ask';
import { numberOf, record, requiredRows, textOf, type ValueOf } from '@/core/reading/readers';

/** A lesson of today. `status` is "completed", "ongoing" or any other word for what is to come. */
const readTodayClass = record({
  period_id: textOf,
  grade: textOf,
  period: textOf,
  room: textOf,
  time: textOf,
  status: textOf,
});
export type TodayClassItem = ValueOf<typeof readTodayClass>;

const readDay = record({ total_classes: numberOf, classes: requiredRows(readTodayClass) });
export type TodayClassesData = ValueOf<typeof readDay>;

export const teacherService = {
  getTodayClasses: () =>
    ask('/teacher/today-classes', readDay, { none: { total_classes: 0, classes: [] }, isNoneAt404: true }),
};
