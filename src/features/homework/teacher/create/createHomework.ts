import { deliver } from '@/core/http/deliver';
import { withinTime } from '@/core/http/withinTime';
import { comparable } from '@/core/reading/comparable';
import { isSameId } from '@/core/session/ids';
import { dayKey } from '@/dates/calendar';
import type { HomeworkRecord } from '../../homeworkTypes';
import { type HomeworkDraft, teacherHomeworkService } from '../teacherHomeworkService';
import { DRAFT_KEY, type FormDraft } from './homeworkDraft';

/** The phone may be set to another time zone than the school, but the same title may come again the next day. */
const MOST_APART_MS = 15 * 3_600_000;

/** Sets a homework once: the class must not have it twice because an answer was lost. */
export function createHomework({ begunAt, ...draft }: HomeworkDraft & Pick<FormDraft, 'begunAt'>) {
  const getSet = ({ class_id, subject_id }: Pick<HomeworkDraft, 'class_id' | 'subject_id'>) =>
    teacherHomeworkService.getHomeworkList({ class_id, subject_id });
  return deliver({
    key: `${DRAFT_KEY}/${begunAt}`,
    content: { ...draft, attachments: draft.attachments.map(({ name }) => name) },
    getKnown: () =>
      withinTime(getSet(draft)).then(
        (set) => set.map(({ id }) => String(id)),
        (): string[] => [],
      ),
    send: () => teacherHomeworkService.createHomework(draft),
    async isDone({ class_id, subject_id, title, description = '', end_date, end_time }, known) {
      const endsAt = Date.parse(`${dayKey(new Date(end_date))}T${end_time.padStart(5, '0')}:00`);
      const set = await getSet({ class_id, subject_id });
      const isNew = ({ id, end_date: end = '' }: HomeworkRecord) =>
        !known.includes(String(id)) && Math.abs(Date.parse(end) - endsAt) < MOST_APART_MS;
      const hasSameTexts = (one: HomeworkRecord) =>
        comparable(one.title ?? '') === comparable(title) &&
        (!one.description || comparable(one.description) === comparable(description));
      return set.some((one) => isSameId(one.class_id, class_id) && isNew(one) && hasSameTexts(one));
    },
  });
}
