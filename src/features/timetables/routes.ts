import type { Sent } from '@/core/reading/readers';
import { defineRoutes, LIGHT_BLUE } from '@/routing/defineRoutes';
import { TimetableScreen } from './childWeek/TimetableScreen';
import { ClassRecordDetailScreen } from './records/ClassRecordDetailScreen';
import { ClassRecordsScreen } from './records/ClassRecordsScreen';
import type { HeldLesson } from './records/classRecordsService';
import { type Lesson, OngoingClassScreen, UpcomingClassScreen } from './records/LessonScreen';
import { FullTimetableScreen } from './teacherWeek/FullTimetableScreen';

export type TimetablesParams = {
  Timetable: undefined;
  FullTimetable: undefined;
  ClassRecords: undefined;
  ClassRecordDetail: Sent<HeldLesson> | undefined;
  UpcomingClass: Sent<Lesson> | undefined;
  OngoingClass: Sent<Lesson> | undefined;
};

export const timetableRoutes = defineRoutes<TimetablesParams>({
  // A guardian follows the chosen child.
  Timetable: { getComponent: () => TimetableScreen, cardColor: LIGHT_BLUE },

  FullTimetable: { getComponent: () => FullTimetableScreen, cardColor: LIGHT_BLUE },

  // Only messages open these.
  ClassRecords: { getComponent: () => ClassRecordsScreen, cardColor: LIGHT_BLUE },
  ClassRecordDetail: { getComponent: () => ClassRecordDetailScreen, cardColor: LIGHT_BLUE },
  UpcomingClass: { getComponent: () => UpcomingClassScreen, cardColor: LIGHT_BLUE },
  OngoingClass: { getComponent: () => OngoingClassScreen, cardColor: LIGHT_BLUE },
});
