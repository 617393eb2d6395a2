import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { HistoryView } from './HistoryView';
import { useAttendanceHistory } from './useAttendanceHistory';

/** A teacher looks back on the lessons of the own subjects. */
export function AttendanceHistoryScreen() {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const history = useAttendanceHistory();
  const { selectedDate } = history.filter;
  return (
    <HistoryView
      title={t('academic.mySubject')}
      color={colors.listIconTeal}
      heading={selectedDate ? t('attendance.attendanceFor', { period: selectedDate }) : t('attendance.todayAttendance')}
      history={history}
    />
  );
}
