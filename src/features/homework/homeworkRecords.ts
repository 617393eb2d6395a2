import type { RecordId } from '@/core/session/types';
import { dayKey, parseDay } from '@/dates/calendar';
import { parseMoment } from '@/dates/moments';
import { HOMEWORK_STATUSES, type HomeworkStatus, type HomeworkType } from './homeworkRules';
import type {
  GuardianHomeworkApiItem,
  GuardianHomeworkRecord,
  HomeworkApiItem,
  HomeworkAttachment,
  HomeworkRecord,
} from './homeworkTypes';

const wordOf = (text: unknown) => String(text ?? '').toLowerCase();

const RESULT_WORDS = ['results', 'result', 'resulted'];

const statusOf = (text: unknown, resultWords: string[]): HomeworkStatus =>
  resultWords.includes(wordOf(text))
    ? 'results'
    : (HOMEWORK_STATUSES.find((status) => status === wordOf(text)) ?? 'upcoming');

const TYPES = new Map<string, HomeworkType>([
  ['non_autograded', 'Non_autograded'],
  ['auto_graded', 'Auto_graded'],
  ['pdf', 'PDF'],
]);

const typeOf = (text: unknown) => TYPES.get(wordOf(text).replaceAll('-', '_')) ?? 'Regular';

/** Servers write yes and no in several ways, and nothing where they do not know. */
function toOptionalBoolean(value: unknown): boolean | undefined {
  if ([true, 1, '1', 'true'].includes(value as string)) return true;
  return [false, 0, '0', 'false'].includes(value as string) ? false : undefined;
}

export function attachmentNameFromUrl(url: string, index: number): string {
  const encodedName = url.split('?')[0]?.split('/').pop();
  try {
    if (encodedName) return decodeURIComponent(encodedName);
  } catch {
    // Not every "%" in an address begins a letter.
  }
  return `attachment_${index + 1}`;
}

/** Some come as records, others as bare addresses. */
function attachmentsOf(list: unknown): HomeworkAttachment[] {
  const entries: unknown[] = list && typeof list === 'object' ? Object.values(list) : [];
  return entries.flatMap((entry, index) => {
    const { name, url = '', size } = typeof entry === 'string' ? { url: entry } : ((entry ?? {}) as HomeworkAttachment);
    return name || url ? [{ name: String(name || attachmentNameFromUrl(String(url), index)), url, size }] : [];
  });
}

/** Teachers' and administrators' times are UTC where they name no zone. */
function parseApiDateTimeAssumeUtc(text: string): Date | undefined {
  const [, day, time = '00:00'] = /^(\d{4}-\d\d-\d\d)(?:[T ](\d\d:\d\d[\d:.]*))?$/.exec(text) ?? [];
  return parseMoment(day ? `${day}T${time}Z` : text);
}

/** The day and the clock time of a moment, or those of a day that has no time of its own. */
function whenOf(dateTime: string | null | undefined, day: string | null | undefined, timeOfDay: string) {
  if (!dateTime) {
    const date = parseDay(String(day));
    return { date: date ? `${dayKey(date)}T${timeOfDay}` : (day ?? '') };
  }
  const moment = parseApiDateTimeAssumeUtc(String(dateTime).trim());
  if (!moment) return { date: dateTime };
  return { date: moment.toISOString().replace(/\.\d+/, ''), time: moment.toTimeString().slice(0, 5) };
}

export function mapTeacherHomeworkListApiItem(item: HomeworkApiItem): HomeworkRecord {
  const start = whenOf(item.start_date_time, item.assigned_date, '00:00:00');
  const end = whenOf(item.end_date_time, item.due_date, '23:59:59');
  return {
    id: item.id,
    homework_code: item.homework_id,
    title: item.title,
    description: item.description ?? '',
    type: typeOf(item.homework_type),
    subject: item.subject,
    subject_id: item.subject_id,
    class: item.class,
    class_id: item.class_id,
    grade: item.grade,
    start_date: start.date,
    end_date: end.date,
    start_time: start.time,
    end_time: end.time,
    status: statusOf(item.status, [...RESULT_WORDS, 'published']),
    created_by: String(item.created_by ?? '').trim(),
    attachments: attachmentsOf(item.attachments),
    is_your_subject: true,
    submission_count: item.submitted_count ?? undefined,
    total_students: item.total_students ?? undefined,
    online_answer: item.online_answer,
    results_published: item.results_published,
    is_overdue: item.is_overdue,
    instruction_media_type: item.instruction_media_type,
  };
}

const API_ITEM_KEYS = ['homework_type', 'start_date_time', 'end_date_time'];

/** An entry of a list. One that has none of the server's usual fields is a record already, as far as it goes. */
export function toHomeworkRecord(entry: HomeworkApiItem | HomeworkRecord): HomeworkRecord {
  if (API_ITEM_KEYS.some((key) => key in entry)) return mapTeacherHomeworkListApiItem(entry as HomeworkApiItem);
  const record = entry as HomeworkRecord;
  return { ...record, type: record.type && typeOf(record.type), attachments: attachmentsOf(record.attachments) };
}

export const toGuardianHomework = (item: GuardianHomeworkApiItem, studentId: RecordId): GuardianHomeworkRecord => ({
  id: item.id,
  student_id: studentId,
  title: item.title,
  description: item.description,
  type: wordOf(item.type) === 'non_auto_graded' ? 'Non_autograded' : typeOf(item.type),
  subject: item.subject,
  class: item.class,
  grade: item.grade,
  teacherName: item.teacher_name,
  start_date: item.start_date,
  end_date: item.end_date,
  start_time: item.start_time,
  end_time: item.end_time,
  // To a family, a homework that is "published" has only just been set.
  status: statusOf(item.status, RESULT_WORDS),
  attachments: attachmentsOf(item.attachments),
  submission: item.submission ?? undefined,
  hasSubmission: toOptionalBoolean(item.has_submission),
  online_answer: toOptionalBoolean(item.online_answer),
  can_submit: toOptionalBoolean(item.can_submit),
  is_overdue: toOptionalBoolean(item.is_overdue),
  days_remaining: item.days_remaining ?? undefined,
});

/** An empty list is one too. */
const isGap = (value: unknown) => String(value ?? '') === '';

/** A record with what another one knows of the same homework besides. */
export function fillGaps<Record extends object, Known extends object>(record: Record, known: Known): Record & Known {
  const said = Object.entries(record).filter(([, value]) => !isGap(value));
  return { ...record, ...known, ...Object.fromEntries(said) };
}
