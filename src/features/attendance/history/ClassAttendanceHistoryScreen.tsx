import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import type { AttendanceParams } from '../routes';
import { HistoryView } from './HistoryView';
import { useClassAttendanceHistory } from './useClassAttendanceHistory';

/** A class teacher looks back on all lessons of the class. */
export function ClassAttendanceHistoryScreen({ route }: ScreenProps<AttendanceParams, 'ClassAttendanceHistory'>) {
  const { t } = useAppTranslation();
  const history = useClassAttendanceHistory(route.params?.classId);
  return (
    <HistoryView
      title={t('academic.classAttendanceHistory')}
      color="#8B5CF6"
      className={history.className}
      emptyText={history.hasNoClass ? t('myClasses.noClasses') : undefined}
      history={history}
    />
  );
}
