import { useNavigation } from '@react-navigation/native';
import { useChildLoad } from '@/core/account/useChildLoad';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { guardianHomeworkService } from './guardianHomeworkService';

/** For a page of one homework. The list shows it in a sheet. */
export function useGuardianHomeworkDetailScreen(homeworkId: RecordId) {
  const { t } = useAppTranslation();
  const { navigate } = useNavigation();
  const load = useChildLoad(
    { subject: homeworkId, onFailure: () => showAlert(t('common.error'), t('homework.submit.loadError')) },
    (child) => guardianHomeworkService.getHomeworkById({ id: homeworkId, student_id: child.id }),
  );
  const ids = { homeworkId, studentId: load.child?.id };
  return {
    load,
    openSubmission: () => navigate('SubmitHomework', { ...ids, homework: load.data }),
    openResult: () => navigate('GuardianHomeworkResult', ids),
  };
}
