import { stillOffered, stillToCome } from '@/core/session/stillHolds';
import type { RecordId } from '@/core/session/types';
import { dayKey } from '@/dates/calendar';
import type { Translate } from '@/i18n/i18n';
import { validateHomeworkDates, validateHomeworkDescription, validateHomeworkTitle } from '../../homeworkRules';
import type { HomeworkDraft } from '../teacherHomeworkService';

/** A file on the device; its size is in bytes, 0 when the device does not say. */
export type LocalAttachment = HomeworkDraft['attachments'][number] & { size: number };

/** As the form holds it: an empty text stands where nothing has been entered. */
export type FormDraft = HomeworkDraft & {
  description: string;
  attachments: LocalAttachment[];
  /** Tells it from the next one, which may be called the same. */
  begunAt?: number;
};

export const EMPTY_DRAFT: FormDraft = {
  title: '',
  description: '',
  subject_id: '',
  class_id: '',
  start_date: '',
  end_date: '',
  start_time: '',
  end_time: '',
  online_answer: true,
  attachments: [],
};

type Offered = { today: string; subjects?: { id: RecordId }[] | null; classes?: { id: RecordId }[] };

/** The homework as far as it can still be set: it may have been begun in another school year. */
export function whatHolds(draft: FormDraft, { today, subjects, classes }: Offered): FormDraft {
  const idsOf = (list?: { id: RecordId }[] | null) => list?.map(({ id }) => id);
  const dayOf = (date: string) => (stillToCome(dayKey(new Date(date)), today) ? date : '');
  return {
    ...draft,
    subject_id: stillOffered(draft.subject_id, idsOf(subjects)),
    class_id: stillOffered(draft.class_id, idsOf(classes)),
    start_date: dayOf(draft.start_date),
    end_date: dayOf(draft.end_date),
  };
}

/** What is wrong, by field; "dates" and "times" are about start and end together. */
export type DraftProblems = Partial<Record<keyof FormDraft | 'dates' | 'times', string>>;

const CHOICES = [
  ['subject_id', 'subjectRequired'],
  ['class_id', 'classRequired'],
  ['start_date', 'startDateRequired'],
  ['start_time', 'startTimeRequired'],
  ['end_date', 'endDateRequired'],
  ['end_time', 'endTimeRequired'],
] as const;

export function findProblems(draft: FormDraft, t: Translate): DraftProblems {
  const { start_date: firstDay, end_date: lastDay, start_time: start, end_time: end } = draft;
  const problems: [keyof DraftProblems, string | null][] = [
    ['title', validateHomeworkTitle(draft.title)],
    ['description', validateHomeworkDescription(draft.description)],
  ];
  for (const [field, key] of CHOICES) {
    if (draft[field] === '') problems.push([field, t(`homework.form.validation.${key}`)]);
  }
  if (firstDay && lastDay) problems.push(['dates', validateHomeworkDates(new Date(firstDay), new Date(lastDay))]);
  // "HH:mm" sorts as text.
  if (firstDay && firstDay === lastDay && start && end && end <= start) {
    problems.push(['times', t('homework.form.validation.endTimeAfterStartTime')]);
  }
  return Object.fromEntries(problems.filter(([, problem]) => problem));
}
