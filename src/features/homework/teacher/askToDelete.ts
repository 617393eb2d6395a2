import { isCancel } from 'axios';
import { showFailure } from '@/components/showFailure';
import { ExplainedError, mayBeDone, NoAnswer } from '@/core/http/apiErrors';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import type { HomeworkRecord } from '../homeworkTypes';
import { teacherHomeworkService } from './teacherHomeworkService';

/** Gives whether the list may have changed. */
async function deleteHomework({ id }: HomeworkRecord): Promise<boolean> {
  try {
    const { message } = await teacherHomeworkService.deleteHomework(id);
    showAlert(i18n.t('common.success'), message || i18n.t('homework.detail.deleteSuccess'));
    return true;
  } catch (error) {
    // A refusal with a status says nothing to teachers.
    const isTold = error instanceof ExplainedError || error instanceof NoAnswer || isCancel(error);
    showFailure(isTold ? error : undefined, 'homework.detail.deleteError');
    return mayBeDone(error);
  }
}

/** Deletes a homework once the teacher has confirmed it. */
export const askToDelete = (homework: HomeworkRecord, onListChanged: () => void) =>
  showAlert(i18n.t('homework.detail.deleteTitle'), i18n.t('homework.detail.deleteMessage'), [
    { text: i18n.t('common.cancel'), style: 'cancel' },
    {
      text: i18n.t('homework.detail.delete'),
      style: 'destructive',
      onPress: async () => {
        if (await deleteHomework(homework)) onListChanged();
      },
    },
  ]);
