import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { showFailure } from '@/components/showFailure';
import { useNameIfLeft } from '@/components/useNameIfLeft';
import { ArrivedEarlier, ExplainedError } from '@/core/http/apiErrors';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import { hasDraft } from '@/core/session/useDraft';
import { slashDate, toIsoDate } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { attendanceService } from '../attendanceService';
import type { AttendanceClassOption } from '../attendanceTypes';
import type { AttendanceParams } from '../routes';
import { lessonKey, saveMarks } from './saveMarks';
import {
  asListed,
  firstLesson,
  type Lesson,
  resolveMode,
  type TakingStatus,
  takingStatus,
  toAttendanceMarks,
  toLesson,
} from './takingRules';
import { useRoster } from './useRoster';

async function getDay() {
  const { classes, status } = await attendanceService.getAttendanceClasses();
  return { classes, mode: resolveMode(status, classes) };
}

/** Marking the students of one of today's lessons. */
export function useTakeAttendance(today: string, params: NonNullable<AttendanceParams['TakeAttendance']>) {
  const { t } = useAppTranslation();
  const navigation = useNavigation();
  const date = params.date ? toIsoDate(params.date) : today;
  const [shownLesson, showLesson] = useState<Lesson>();

  const day = useKeyedLoad('today', getDay, {
    // The bell may have rung meanwhile.
    refreshesOnReturn: true,
    onFailure: (error) => showFailure(error, 'screens.errorLoadingClasses'),
  });
  const classes = day.data?.classes ?? [];
  const lesson = asListed(shownLesson ?? firstLesson(classes, params), classes);
  // Lessons that load again later must not take the place of the one whose students are being marked.
  if (!shownLesson && classes.length > 0) showLesson(lesson);
  const classId = day.data ? lesson.classId : '';
  const isByLesson = day.data?.mode === 'STU_ATTD_PERIOD_CAMPUS';
  const periodId = isByLesson ? lesson.periodId : '';
  const roster = useRoster(classId, periodId, date);
  const place = lessonKey(classId, periodId, date);
  const { isLoading: isSending, send } = useSending(place);
  const nameIfLeft = useNameIfLeft(place);
  const nameLesson = (text: string) => nameIfLeft(text, lesson.label);

  const submit = () =>
    send(async () => {
      if (!classId || !periodId) {
        return showAlert(t('common.error'), t('screens.selectPeriodFirst'));
      }
      try {
        const marked = roster.students.map((student) => ({ ...student, status: roster.markOf(student) }));
        const submission = {
          class_id: classId,
          current_period_id: periodId,
          date,
          attendance: toAttendanceMarks(marked),
        };
        const onLeave = [...roster.students, ...marked].filter(({ status }) => status === 'leave');
        const { message } = await saveMarks(submission, onLeave);
        roster.markAsRecorded();
        // By then another screen may have come on top, or this one may have been left.
        const goBack = () => navigation.isFocused() && navigation.goBack();
        const buttons = [{ text: t('common.ok'), onPress: goBack }];
        const text = nameLesson(message || t('screens.attendanceSavedSuccess'));
        showAlert(t('common.success'), text, buttons, { cancelable: false });
      } catch (error) {
        showFailure(error, 'screens.failedToSaveAttendance', nameLesson);
        // The school may have them as they were before, or those of a colleague.
        if (error instanceof ArrivedEarlier || error instanceof ExplainedError) void roster.load.refresh();
      }
    });

  /** Missing until it is known. */
  let status: TakingStatus | undefined;
  if (isSending) status = 'sending';
  else if (day.data && roster.load.data) status = takingStatus(day.data.mode, lesson, roster);

  const refresh = () => Promise.all([roster.load.refresh(), day.refresh()]).then(() => undefined);
  return {
    date: slashDate(date),
    day,
    lesson: { ...lesson, periodNumber: isByLesson ? lesson.periodNumber : undefined },
    chooseClass: (option: AttendanceClassOption) => showLesson(toLesson(option)),
    isLeftUnsent: ({ id, current_period_id, status }: AttendanceClassOption) =>
      status === 'completed' && hasDraft(lessonKey(id, current_period_id, date)),
    load: classId ? { ...roster.load, refresh } : day,
    roster,
    status,
    submit,
  };
}
