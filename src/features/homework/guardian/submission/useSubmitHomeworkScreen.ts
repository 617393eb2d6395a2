import { isCancel } from 'axios';
import { picturesIn } from '@/components/attachments/picturesIn';
import { useArePicturesComing, usePicturePicking } from '@/components/attachments/usePicturePicking';
import { reasonOf } from '@/components/showFailure';
import { useNameIfLeft } from '@/components/useNameIfLeft';
import { useChildLoad } from '@/core/account/useChildLoad';
import { ArrivedEarlier, NoAnswer } from '@/core/http/apiErrors';
import { useAfterEarlierSuccess } from '@/core/http/useAfterEarlierSuccess';
import { useSending } from '@/core/http/useSending';
import { useDraft } from '@/core/session/useDraft';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { ScreenProps } from '@/routing/defineRoutes';
import { MAX_SUBMISSION_FILES } from '../../homeworkRules';
import type { HomeworkParams } from '../../routes';
import { deliveryOf, guardianHomeworkService, submissionKey } from '../guardianHomeworkService';
import { type SubmissionImage, selectImages } from './submissionImages';

export function useSubmitHomeworkScreen({ route, navigation }: ScreenProps<HomeworkParams, 'SubmitHomework'>) {
  const { t } = useAppTranslation();
  const { homework: given, homeworkId, studentId } = route.params ?? {};
  // A push message can name a homework, but not bring it along.
  const isGiven = given?.id != null;
  const load = useChildLoad({ studentId, subject: isGiven ? undefined : homeworkId }, (child) =>
    guardianHomeworkService.getHomeworkById({ id: homeworkId ?? '', student_id: child.id }),
  );
  const homework = isGiven ? given : load.data;
  const key = submissionKey(load.child?.id ?? '', homework?.id ?? '');
  const [attachments, setAttachments, forget] = useDraft<SubmissionImage[]>(key, []);
  const { isLoading: isSubmitting, send } = useSending(key);
  const tellProblem = (problem: string) => showAlert(t('common.error'), problem);
  const nameIfLeft = useNameIfLeft(key);
  // A notification may have led on to another screen meanwhile.
  const leave = () => navigation.isFocused() && navigation.goBack();
  useAfterEarlierSuccess(deliveryOf(key), leave);

  const room = MAX_SUBMISSION_FILES - attachments.length;
  const pickPictures = usePicturePicking(key, { limit: room, quality: 0.9, longestSide: 1920 }, (pick) => {
    const { images, problem } = selectImages(picturesIn(pick), room);
    setAttachments((last) => [...last, ...images].slice(0, MAX_SUBMISSION_FILES));
    if (problem) tellProblem(problem);
  });
  const arePicturesComing = useArePicturesComing(key);
  const attachImages = () =>
    room > 0 ? void pickPictures('library') : tellProblem(`Maximum ${MAX_SUBMISSION_FILES} images allowed.`);

  async function submit() {
    const { child } = load;
    if (!homework || !child) return;
    if (attachments.length === 0) return tellProblem(t('homework.submit.emptySubmission'));
    const nameWork = (text: string) => nameIfLeft(text, child.name, homework.title);
    await send(async () => {
      try {
        await guardianHomeworkService.submitHomework({ homeworkId: homework.id, studentId: child.id, attachments });
      } catch (error) {
        if (isCancel(error)) return;
        const isUnclear = error instanceof ArrivedEarlier || error instanceof NoAnswer;
        return tellProblem(nameWork(isUnclear ? reasonOf(error) : t('homework.submit.submitError')));
      }
      forget();
      const buttons = [{ text: t('common.ok'), onPress: leave }];
      showAlert(t('common.success'), nameWork(t('homework.submit.submitSuccess')), buttons);
    });
  }

  return {
    homework,
    load,
    attachments,
    attachImages,
    removeImage: (image: SubmissionImage) => setAttachments((last) => last.filter((one) => one !== image)),
    arePicturesComing,
    isSubmitting,
    submit,
  };
}
