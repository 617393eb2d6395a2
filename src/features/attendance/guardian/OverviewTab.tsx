import { LoadedPage } from '@/components/LoadedPage';
import { AbsentAlert } from './AbsentAlert';
import { AttendanceOverview } from './AttendanceOverview';
import { getRecentAbsence, getTodayStatus } from './childAttendance';
import { TodayStatus } from './TodayStatus';
import type { ChildAttendance } from './useChildAttendance';

/** Whether the child is there today, and how often this month. */
export const OverviewTab = ({ attendance }: { attendance: ChildAttendance }) => (
  <LoadedPage load={attendance.current}>
    {({ days, summary = {}, stats }) => {
      const todayStatus = getTodayStatus(days, attendance.today);
      const absence = getRecentAbsence(days);
      return (
        <>
          {todayStatus ? <TodayStatus {...todayStatus} /> : null}
          {absence && absence.date !== attendance.closedAbsence ? (
            <AbsentAlert date={absence.date} onDismiss={() => attendance.closeAbsence(absence.date)} />
          ) : null}
          <AttendanceOverview summary={summary} extraStats={stats} />
        </>
      );
    }}
  </LoadedPage>
);
