import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { toClassResults } from '../results/studentResults';
import { teacherHomeworkService } from '../teacherHomeworkService';
import { type PhoneMarks, phoneMarks } from './phoneMarks';

async function getSubmissions(homeworkId: RecordId) {
  const detail = await teacherHomeworkService.getHomeworkResultDetail(homeworkId);
  const { counts, ...results } = toClassResults(detail);
  const { subject, is_overdue: isOverdue = false } = detail;
  const late = isOverdue ? counts.pending : 0;
  return { ...results, subject, isOverdue, counts: { ...counts, pending: counts.pending - late, overdue: late } };
}

const NO_MARKS: PhoneMarks = {};

/** Who has handed in a homework, and the marks that this phone keeps for it. */
export function useSubmissions(homeworkId: RecordId = '', failedKey: string) {
  const { t } = useAppTranslation();
  const key = homeworkId ? String(homeworkId) : null;
  const load = useKeyedLoad(key, () => getSubmissions(homeworkId), {
    onFailure: () => showAlert(t('common.error'), t(failedKey)),
  });
  const { data: kept = NO_MARKS, loadQuietly: readAgain } = useKeyedLoad(key, () => phoneMarks.read(homeworkId), {
    refreshesOnReturn: 'always',
  });
  return { load, kept, readAgain };
}
