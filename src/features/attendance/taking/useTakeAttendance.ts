import { useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { serverMessageOf } from '@/core/http/apiErrors';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { todayKey } from '@/dates/calendar';
import { slashDate, toIsoDate } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/navigation/defineRoutes';
import { showAlert } from '@/platform/alert';
import { attendanceService } from '../attendanceService';
import type { AttendanceClassOption } from '../attendanceTypes';
import { countMarks, STUDENT_MARKS } from '../marks';
import type { AttendanceParams } from '../routes';
import { resolveMode, selectFirst, selectOption, toAttendanceMarks } from './takingRules';
import { useRoster } from './useRoster';

async function getOptions() {
  const { success, data } = await attendanceService.getAttendanceClasses();
  if (!success || !data?.classes) return null;
  return { classes: data.classes, attendanceMode: resolveMode(data.status, data.classes) };
}

/** Marking the students of one of today's lessons. */
export function useTakeAttendance() {
  const { t } = useAppTranslation();
  const navigation = useNavigation();
  const { params = {} } = useRoute<ScreenProps<AttendanceParams, 'TakeAttendance'>['route']>();
  const [selectedDate] = useState(() => params.date || slashDate(todayKey()));
  const [showClassDropdown, setShowClassDropdown] = useState(false);
  const [selectedOption, setSelectedOption] = useState<AttendanceClassOption>();
  const [savingAttendance, setSavingAttendance] = useState(false);

  const showError = (text: string) => showAlert(t('common.error'), text);
  const options = useKeyedLoad('classes', getOptions, { onFailure: () => showError(t('screens.errorLoadingClasses')) });
  const { classes, attendanceMode } = options.data ?? { classes: [], attendanceMode: null };
  const isPeriodCampusMode = attendanceMode === 'STU_ATTD_PERIOD_CAMPUS';

  const lesson = selectedOption ? selectOption(selectedOption) : selectFirst(classes, params);
  const { selectedClassId, selectedClassStatus } = lesson;
  const selectedPeriodId = isPeriodCampusMode ? lesson.selectedPeriodId : null;
  const roster = useRoster(attendanceMode && selectedClassId, selectedPeriodId, toIsoDate(selectedDate));
  const { students, attendanceLocked } = roster;

  const saveAttendance = async () => {
    if (selectedClassId === null || selectedPeriodId === null) return showError(t('screens.selectPeriodFirst'));
    setSavingAttendance(true);
    try {
      const { success, message } = await attendanceService.saveAttendance({
        class_id: selectedClassId,
        current_period_id: selectedPeriodId,
        date: toIsoDate(selectedDate),
        attendance: toAttendanceMarks(students),
      });
      if (success) {
        roster.lock();
        // By then another screen may have come on top, or this one may have been left.
        const goBack = () => navigation.isFocused() && navigation.goBack();
        const buttons = [{ text: t('common.ok'), onPress: goBack }];
        showAlert(t('common.success'), message || t('screens.attendanceSavedSuccess'), buttons, { cancelable: false });
      } else {
        showError(t('screens.failedToSaveAttendance'));
      }
    } catch (error) {
      showError(serverMessageOf(error) || t('screens.failedToSaveAttendance'));
    }
    setSavingAttendance(false);
  };

  const marks = students.map(({ status }) => status);
  const isViewOnly =
    attendanceMode === 'STU_ATTD_1TIME' ||
    selectedClassStatus === 'upcoming' ||
    selectedClassStatus === 'completed' ||
    attendanceLocked;
  return {
    ...lesson,
    ...roster,
    selectedPeriodId,
    selectedDate,
    attendanceMode,
    isPeriodCampusMode,
    classes,
    loadingClasses: options.status === 'loading',
    showClassDropdown,
    setShowClassDropdown,
    handleClassSelect: setSelectedOption,
    isViewOnly,
    stats: countMarks(STUDENT_MARKS, marks),
    hasStartedMarking: marks.some((mark) => mark !== null),
    canSubmitAttendance:
      isPeriodCampusMode &&
      selectedClassStatus === 'ongoing' &&
      !attendanceLocked &&
      marks.length > 0 &&
      !marks.includes(null),
    savingAttendance,
    saveAttendance,
    refreshing: options.status === 'refreshing' || roster.refreshing,
    // Classes are only asked for again when none have come: else the lesson could change under the teacher's marks.
    onRefresh: options.data ? roster.refresh : options.refresh,
  };
}
