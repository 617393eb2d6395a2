import { defineRoutes, LIGHT_BLUE } from '@/routing/defineRoutes';
import { TimetableScreen } from './childWeek/TimetableScreen';
import { ClassRecordDetailScreen } from './records/ClassRecordDetailScreen';
import { ClassRecordsScreen } from './records/ClassRecordsScreen';
import { OngoingClassScreen, UpcomingClassScreen } from './records/LessonScreen';
import { FullTimetableScreen } from './teacherWeek/FullTimetableScreen';

/** Numbers that a push message gives as texts. */
type NumberOrText = number | string;
type Lesson = { grade?: string; subject?: string; time?: string };
type ClassRecord = {
  grade?: string;
  subject?: string;
  period?: string;
  present?: NumberOrText;
  absent?: NumberOrText;
  leave?: NumberOrText;
};

export type TimetablesParams = {
  Timetable: undefined;
  FullTimetable: undefined;
  ClassRecords: undefined;
  ClassRecordDetail: ClassRecord | undefined;
  UpcomingClass: Lesson | undefined;
  OngoingClass: Lesson | undefined;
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
