import { comingSoon } from '@/navigation/comingSoon';
import { defineRoutes, LIGHT_BLUE } from '@/navigation/defineRoutes';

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
  gradeColor?: string;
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
  Timetable: comingSoon('academic.timetable', LIGHT_BLUE),
  FullTimetable: comingSoon('academic.timetable', LIGHT_BLUE),
  ClassRecords: comingSoon('academic.classRecords', LIGHT_BLUE),
  ClassRecordDetail: comingSoon('academic.classRecords', LIGHT_BLUE),
  UpcomingClass: comingSoon('academic.class', LIGHT_BLUE),
  OngoingClass: comingSoon('academic.class', LIGHT_BLUE),
});
