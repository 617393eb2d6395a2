import { deliver } from '@/core/http/deliver';
import { comparable } from '@/core/reading/comparable';
import { isSameId } from '@/core/session/ids';
import { dayKey } from '@/dates/calendar';
import type { HomeworkRecord } from '../../homeworkTypes';
import { type HomeworkDraft, teacherHomeworkService } from '../teacherHomeworkService';
import { DRAFT_KEY } from './homeworkDraft';

/** The phone may be set to another time zone than the school, but the same title may come again the next day. */
const MOST_APART_MS = 15 * 3_600_000;

/** Sets a homework once: the class must not have it twice because an answer was lost. */
export function createHomework(draft: HomeworkDraft) {
  const { class_id, subject_id, title, attachments } = draft;
  return deliver({
    key: `${DRAFT_KEY}/${class_id}/${subject_id}/${title.trim()}`,
    content: { ...draft, attachments: attachments.map(({ name }) => name) },
    send: () => teacherHomeworkService.createHomework(draft),
    async isDone({ description = '', end_date, end_time }) {
      const endsAt = Date.parse(`${dayKey(new Date(end_date))}T${end_time.padStart(5, '0')}:00`);
      const set = await teacherHomeworkService.getHomeworkList({ class_id, subject_id });
      const isNew = (end = '') => Math.abs(Date.parse(end) - endsAt) < MOST_APART_MS;
      const hasSameTexts = (one: HomeworkRecord) =>
        comparable(one.title ?? '') === comparable(title) &&
        (!one.description || comparable(one.description) === comparable(description));
      return set.some((one) => isSameId(one.class_id, class_id) && isNew(one.end_date) && hasSameTexts(one));
    },
  });
}
