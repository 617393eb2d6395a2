import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { todayKey } from '@/components/dates';
import { serverMessageOf } from '@/core/apiErrors';
import { useKeyedLoad } from '@/core/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { attendanceService } from '../attendanceService';
import type { AttendanceClassOption } from '../attendanceTypes';
import {
  countMarks,
  resolveMode,
  selectFirst,
  selectOption,
  toAttendanceMarks,
  toDisplayDate,
  toIsoDate,
} from './takingRules';
import type { TakeAttendanceParams } from './takingTypes';
import { useRoster } from './useRoster';

async function loadOptions() {
  const { success, data } = await attendanceService.getAttendanceClasses();
  if (!success || !data?.classes) throw new Error('No classes came');
  return { classes: data.classes, attendanceMode: resolveMode(data.status, data.classes) };
}

const NO_CLASSES: AttendanceClassOption[] = [];

/** Marking the students of one of today's lessons. */
export function useTakeAttendance() {
  const { t } = useAppTranslation();
  const navigation = useNavigation();
  const { params = {} } = useRoute<RouteProp<{ TakeAttendance?: TakeAttendanceParams }, 'TakeAttendance'>>();
  const [selectedDate] = useState(() => params.date || toDisplayDate(todayKey()));
  const [showClassDropdown, setShowClassDropdown] = useState(false);
  const [selectedOption, setSelectedOption] = useState<AttendanceClassOption>();
  const [savingAttendance, setSavingAttendance] = useState(false);

  const showError = (text: string) => showAlert(t('common.error'), text);
  const options = useKeyedLoad('classes', loadOptions, () => showError(t('screens.errorLoadingClasses')));
  const { classes = NO_CLASSES, attendanceMode = null } = options.data ?? {};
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
    stats: countMarks(students),
    hasStartedMarking: students.some(({ status }) => status !== null),
    canSubmitAttendance:
      isPeriodCampusMode &&
      selectedClassStatus === 'ongoing' &&
      !attendanceLocked &&
      students.length > 0 &&
      students.every(({ status }) => status !== null),
    savingAttendance,
    saveAttendance,
    refreshing: options.status === 'refreshing' || roster.refreshing,
    // Classes are only asked for again when none have come: else the lesson could change under the teacher's marks.
    onRefresh: options.data ? roster.refresh : options.refresh,
  };
}
