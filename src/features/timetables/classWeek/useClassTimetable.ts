import { apiPath } from '@/core/http/apiPath';
import { ask } from '@/core/http/ask';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { RecordId } from '@/core/session/types';
import { readClassWeek } from './classTimetable';

/** `visit` is that of `useKeyedLoad`. */
export const useClassTimetable = (classId: RecordId, portal: 'teacher' | 'admin', visit?: number) =>
  useKeyedLoad(
    String(classId),
    () => ask(apiPath`/${portal}/classes/${classId}/timetable`, readClassWeek, { none: [], isNoneAt404: true }),
    { visit },
  );
