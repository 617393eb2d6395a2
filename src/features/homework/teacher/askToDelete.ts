import { isAxiosError, isCancel } from 'axios';
import { showFailure } from '@/components/showFailure';
import { ExplainedError, NoAnswer } from '@/core/http/apiErrors';
import { deliver } from '@/core/http/deliver';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import type { HomeworkRecord } from '../homeworkTypes';
import { teacherHomeworkService } from './teacherHomeworkService';

/** An empty list would not do: some servers leave it out when they fail. */
const isGone = (id: RecordId) =>
  teacherHomeworkService.getHomeworkResultDetail(id).then(
    () => false,
    (error) => {
      if (isAxiosError(error) && error.response?.status === 404) return true;
      throw error;
    },
  );

async function deleteHomework({ id }: HomeworkRecord) {
  try {
    const { message } = await deliver({
      key: `homework/deleted/${id}`,
      send: () => teacherHomeworkService.deleteHomework(id),
      isDone: () => isGone(id),
    });
    showAlert(i18n.t('common.success'), message || i18n.t('homework.detail.deleteSuccess'));
  } catch (error) {
    // A refusal with a status says nothing to teachers.
    const isTold = error instanceof ExplainedError || error instanceof NoAnswer || isCancel(error);
    showFailure(isTold ? error : undefined, 'homework.detail.deleteError');
  }
}

/** Deletes a homework once the teacher has confirmed it. All classes lose it that it is listed for. */
export function askToDelete(homework: HomeworkRecord, listed: HomeworkRecord[] = []) {
  const cards = listed.filter(({ id }) => isSameId(id, homework.id));
  const classes = cards.map((card) => [card.grade, card.class].filter(Boolean).join(' ')).join(', ');
  const question = [i18n.t('homework.detail.deleteMessage'), cards.length > 1 && classes].filter(Boolean).join('\n\n');
  showAlert(i18n.t('homework.detail.deleteTitle'), question, [
    { text: i18n.t('common.cancel'), style: 'cancel' },
    { text: i18n.t('homework.detail.delete'), style: 'destructive', onPress: () => void deleteHomework(homework) },
  ]);
}
