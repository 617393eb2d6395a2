import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { showFailure } from '@/components/showFailure';
import { useNameIfLeft } from '@/components/useNameIfLeft';
import { ArrivedEarlier, ExplainedError } from '@/core/http/apiErrors';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import { todayKey } from '@/dates/calendar';
import { slashDate, toIsoDate } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { attendanceService } from '../attendanceService';
import type { AttendanceClassOption } from '../attendanceTypes';
import type { AttendanceParams } from '../routes';
import { lessonKey, saveMarks } from './saveMarks';
import { firstLesson, resolveMode, type TakingStatus, takingStatus, toAttendanceMarks, toLesson } from './takingRules';
import { useRoster } from './useRoster';

async function getDay() {
  const { classes, status } = await attendanceService.getAttendanceClasses();
  return { classes, mode: resolveMode(status, classes) };
}

/** Marking the students of one of today's lessons. */
export function useTakeAttendance(params: NonNullable<AttendanceParams['TakeAttendance']>) {
  const { t } = useAppTranslation();
  const navigation = useNavigation();
  const [date] = useState(() => params.date || slashDate(todayKey()));
  const [chosenClass, chooseClass] = useState<AttendanceClassOption>();

  const day = useKeyedLoad('today', getDay, {
    onFailure: (error) => showFailure(error, 'screens.errorLoadingClasses'),
  });
  // Lessons that load again later must not take the place of the one whose students are being marked.
  const opened = useRef<ReturnType<typeof firstLesson>>(undefined);
  if (day.data?.classes.length) opened.current ??= firstLesson(day.data.classes, params);
  const lesson = chosenClass ? toLesson(chosenClass) : (opened.current ?? firstLesson([], params));
  const classId = day.data ? lesson.classId : '';
  const periodId = day.data?.mode === 'STU_ATTD_PERIOD_CAMPUS' ? lesson.periodId : '';
  const roster = useRoster(classId, periodId, toIsoDate(date), lesson.status === 'ongoing');
  const place = lessonKey(classId, periodId, toIsoDate(date));
  const { isLoading: isSending, send } = useSending(place);
  const nameIfLeft = useNameIfLeft(place);
  const nameLesson = (text: string) => nameIfLeft(text, lesson.label);

  const submit = () =>
    send(async () => {
      if (!classId || !periodId) {
        return showAlert(t('common.error'), t('screens.selectPeriodFirst'));
      }
      try {
        const { message } = await saveMarks({
          class_id: classId,
          current_period_id: periodId,
          date: toIsoDate(date),
          attendance: toAttendanceMarks(
            roster.students.map((student) => ({ ...student, status: roster.markOf(student) })),
          ),
        });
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
  else if (day.data && roster.load.data) status = takingStatus(day.data.mode, lesson, roster.load.data.isRecorded);

  return {
    date,
    day,
    lesson,
    chooseClass,
    // A pull loads the students; the classes only where none have come.
    load: classId ? roster.load : day,
    roster,
    status,
    submit,
  };
}
