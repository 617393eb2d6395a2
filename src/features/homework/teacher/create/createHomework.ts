import { deliver, factsOf } from '@/core/http/deliver';
import { isSameId } from '@/core/session/ids';
import { dayKey } from '@/dates/calendar';
import { parseMoment } from '@/dates/moments';
import type { HomeworkRecord } from '../../homeworkTypes';
import { type HomeworkDraft, teacherHomeworkService } from '../teacherHomeworkService';
import type { FormDraft } from './homeworkDraft';

/** Some servers give the time that was sent back as if it were one in UTC. */
const MOST_APART_MS = 7 * 3_600_000;

export const deliveryOf = (draftKey: string, { begunAt }: Pick<FormDraft, 'begunAt'>) => `${draftKey}/${begunAt}`;

/** Sets a homework once: the class must not have it twice because an answer was lost. */
export function createHomework(draftKey: string, { begunAt, ...draft }: HomeworkDraft & Pick<FormDraft, 'begunAt'>) {
  const getSet = ({ class_id, subject_id }: Pick<HomeworkDraft, 'class_id' | 'subject_id'>) =>
    teacherHomeworkService.getHomeworkList({ class_id, subject_id });
  return deliver({
    key: deliveryOf(draftKey, { begunAt }),
    content: { ...draft, attachments: draft.attachments.map(factsOf) },
    // That of all classes as well: whoever sends it again may have chosen another one.
    getKnown: async () => {
      const lists = await Promise.all([getSet(draft), teacherHomeworkService.getHomeworkList()]);
      return lists.flat().map(({ id }) => String(id));
    },
    send: () => teacherHomeworkService.createHomework(draft),
    async isDone({ class_id, subject_id, end_date, end_time }, known) {
      const endsAt = parseMoment(`${dayKey(new Date(end_date))}T${end_time.padStart(5, '0')}`)?.getTime() ?? 0;
      const isSent = ({ id, class_id: classId, end_date: end = '' }: HomeworkRecord) =>
        !known?.includes(String(id)) &&
        isSameId(classId, class_id) &&
        Math.abs((parseMoment(end)?.getTime() ?? 0) - endsAt) < MOST_APART_MS;
      return (await getSet({ class_id, subject_id })).some(isSent);
    },
  });
}
