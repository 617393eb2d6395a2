import { useCallback } from 'react';
import { showFailure } from '@/components/showFailure';
import { useNameIfLeft } from '@/components/useNameIfLeft';
import { useAfterEarlierSuccess } from '@/core/http/useAfterEarlierSuccess';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import type { RecordId } from '@/core/session/types';
import { useDraft } from '@/core/session/useDraft';
import { classService } from '@/features/classes/classService';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { ScreenProps } from '@/routing/defineRoutes';
import type { HomeworkParams } from '../../routes';
import { type CollectionMark, type HomeworkCollectionDraft, toggleMark } from './collectionMarks';
import { collectionKey, publishResults } from './publishResults';

const getStudents = async (classId: RecordId) => (await classService.getClassStudents(classId)).students;

const NO_MARKS: HomeworkCollectionDraft = {};

/** The marks stay on the device until they are published, so that a teacher can collect in several sittings. */
export function useHomeworkCollectionScreen({ route, navigation }: ScreenProps<HomeworkParams, 'HomeworkCollection'>) {
  const { t } = useAppTranslation();
  const { homeworkId, homeworkTitle, classId } = route.params ?? {};
  const isKnown = !!homeworkId && !!classId;
  const key = collectionKey(homeworkId);
  const { isLoading: isSaving, send } = useSending(key);
  const [draft, changeDraft, forgetDraft] = useDraft(key, NO_MARKS);
  const load = useKeyedLoad(isKnown ? String(classId) : null, () => getStudents(classId ?? ''), {
    onFailure: () => showAlert(t('common.error'), t('homework.collection.loadError')),
  });

  const toggleCollection = useCallback(
    (studentId: RecordId, mark: CollectionMark) => changeDraft((last) => toggleMark(last, studentId, mark)),
    [changeDraft],
  );

  // By then another screen may have come on top, or this one may have been left.
  const leave = () => navigation.isFocused() && navigation.goBack();
  useAfterEarlierSuccess(key, leave);

  const nameIfLeft = useNameIfLeft();
  const nameHomework = (text: string) => nameIfLeft(text, homeworkTitle);

  const save = () =>
    send(async () => {
      if (!homeworkId || !load.data) return;
      try {
        const message = await publishResults(homeworkId, load.data, draft);
        forgetDraft();
        const buttons = [{ text: t('common.ok'), onPress: leave }];
        showAlert(t('common.success'), nameHomework(message), buttons, { cancelable: false });
      } catch (error) {
        showFailure(error, 'homework.collection.saveError', nameHomework);
      }
    });

  return { isKnown, load, draft, toggleCollection, isSaving, save };
}
