import { useState } from 'react';
import { FailedLoad } from '@/components/FailedLoad';
import { LoadingView } from '@/components/LoadingView';
import { PillTabs } from '@/components/PillTabs';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useStudentContext } from '@/core/account/StudentContext';
import { useMissingChild } from '@/core/account/useChildLoad';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { HistoryTab } from './HistoryTab';
import { OverviewTab } from './OverviewTab';
import { useChildAttendance } from './useChildAttendance';

/** A guardian follows the attendance of the chosen child. */
export function AttendanceScreen() {
  const { t } = useAppTranslation();
  const { selectedStudent: child } = useStudentContext();
  const missingChild = useMissingChild();

  const renderNobody = () => (missingChild.status === 'loading' ? <LoadingView /> : <FailedLoad load={missingChild} />);
  return (
    <Screen>
      <ScreenHeader title={t('academic.attendance')} subtitle={child?.name} />
      {child ? <ChildAttendance key={child.id} childId={child.id} /> : renderNobody()}
    </Screen>
  );
}

/** This month at a glance, and day by day. */
function ChildAttendance({ childId }: { childId: RecordId }) {
  const { t } = useAppTranslation();
  const [tab, setTab] = useState<'Overview' | 'History'>('Overview');
  const attendance = useChildAttendance(childId);
  return (
    <>
      <PillTabs
        tabs={[
          { id: 'Overview', label: t('attendance.overview') },
          { id: 'History', label: t('attendance.history') },
        ]}
        activeTab={tab}
        onTabPress={setTab}
      />
      {tab === 'Overview' ? <OverviewTab attendance={attendance} /> : <HistoryTab attendance={attendance} />}
    </>
  );
}
