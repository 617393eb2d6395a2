import { apiPath } from '@/core/http/apiPath';
import { ask } from '@/core/http/ask';
import { requiredRows, rows } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';
import { readCurrentClass, readHomeworkNews, readScheduleEntry, readUpcomingExam } from './scheduleTypes';

/** What a child's day is made of. */
export const scheduleAPI = {
  getTodaySchedule: (studentId: RecordId) =>
    ask(apiPath`/guardian/students/${studentId}/today-schedule`, requiredRows(readScheduleEntry), { none: [] }),
  getCurrentClass: (studentId: RecordId) =>
    ask(apiPath`/guardian/students/${studentId}/dashboard/current-class`, readCurrentClass),
  getUpcomingExams: (studentId: RecordId) =>
    ask(apiPath`/guardian/students/${studentId}/exams/upcoming`, rows(readUpcomingExam), { none: [] }),
  /** For `UpcomingHomeworkCard`, which no home shows yet. */
  getUpcomingHomework: (studentId: RecordId) =>
    ask(apiPath`/guardian/students/${studentId}/upcoming-homework`, requiredRows(readHomeworkNews), { none: [] }),
};
