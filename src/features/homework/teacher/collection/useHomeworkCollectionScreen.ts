import { useCallback } from 'react';
import { showFailure } from '@/components/showFailure';
import { ExplainedError } from '@/core/http/apiErrors';
import { listOf } from '@/core/http/replies';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import { ownedStore } from '@/core/session/ownedStore';
import type { RecordId } from '@/core/session/types';
import { classService } from '@/features/classes/classService';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { ScreenProps } from '@/routing/defineRoutes';
import type { HomeworkParams } from '../../routes';
import { type CollectionMark, type HomeworkCollectionDraft, toDraft, toggleMark } from './collectionMarks';
import { publishResults } from './publishResults';

const NO_MARKS: HomeworkCollectionDraft = {};

/** A refusal is no empty class, whose results could be published at once. */
async function getStudents(classId: RecordId) {
  const { success, message, data } = await classService.getClassStudents(classId);
  if (success === false) throw new ExplainedError(message);
  return listOf(data?.students);
}

/** The marks stay on the device until they are published, so that a teacher can collect in several sittings. */
export function useHomeworkCollectionScreen({ route, navigation }: ScreenProps<HomeworkParams, 'HomeworkCollection'>) {
  const { t } = useAppTranslation();
  const { homeworkId, classId } = route.params ?? {};
  const isKnown = !!homeworkId && !!classId;
  const { isLoading: isSaving, send } = useSending();

  const draftKey = `@homework-collection:${homeworkId}`;
  const { data: draft, change: changeDraft } = useKeyedLoad(isKnown ? draftKey : null, async () =>
    toDraft(await ownedStore.read(draftKey).catch(() => null)),
  );
  // Nobody can be marked before the earlier marks are there.
  const load = useKeyedLoad(draft ? String(classId) : null, () => getStudents(classId ?? ''), {
    onFailure: () => showAlert(t('common.error'), t('homework.collection.loadError')),
  });

  const toggleCollection = useCallback(
    (studentId: RecordId, mark: CollectionMark) => {
      changeDraft((last) => toggleMark(last, studentId, mark));
      void ownedStore.change(draftKey, (last) => toggleMark(toDraft(last), studentId, mark)).catch(() => undefined);
    },
    [changeDraft, draftKey],
  );

  const save = () =>
    send(async () => {
      if (!homeworkId || !load.data || !draft) return;
      try {
        const message = await publishResults(homeworkId, load.data, draft);
        await ownedStore.remove(draftKey).catch(() => undefined);
        // By then another screen may have come on top: this one starts anew when the teacher comes back to it.
        const leave = () => (navigation.isFocused() ? navigation.goBack() : changeDraft(() => NO_MARKS));
        showAlert(t('common.success'), message, [{ text: t('common.ok'), onPress: leave }], { cancelable: false });
      } catch (error) {
        showFailure(error, 'homework.collection.saveError');
      }
    });

  return { isKnown, load, draft: draft ?? NO_MARKS, toggleCollection, isSaving, save };
}
