import { isAxiosError, isCancel } from 'axios';
import { isNetworkError } from '@/core/http/apiErrors';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import type { HomeworkRecord } from '../homeworkTypes';
import { teacherHomeworkService } from './teacherHomeworkService';

const tell = (titleKey: string, message: string | undefined, textKey: string) =>
  showAlert(i18n.t(titleKey), message || i18n.t(textKey));

/** Gives whether the list may have changed. */
async function deleteHomework({ id }: HomeworkRecord): Promise<boolean> {
  try {
    const { success, message } = await teacherHomeworkService.deleteHomework(id);
    if (success) tell('common.success', message, 'homework.detail.deleteSuccess');
    else tell('common.error', message, 'homework.detail.deleteError');
    return success;
  } catch (error) {
    if (!isCancel(error)) tell('common.error', undefined, 'homework.detail.deleteError');
    // The answer to an earlier try may have been lost, and the homework be gone.
    return isNetworkError(error) || (isAxiosError(error) && error.response?.status === 404);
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
