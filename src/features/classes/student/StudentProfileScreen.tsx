import { useState } from 'react';
import { EmptyState } from '@/components/EmptyState';
import { LoadingView } from '@/components/LoadingView';
import { PillTabs } from '@/components/PillTabs';
import { Screen } from '@/components/Screen';
import { isAwaited } from '@/core/http/isAwaited';
import { soon } from '@/core/http/soon';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useLoadAfterSending } from '@/core/http/useLoadAfterSending';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { TeacherColors } from '@/theme';
import { readClassCard, readStudentCard } from '../classTypes';
import type { ClassesParams } from '../routes';
import { inkOnPale } from '../shared/classColors';
import { AttendanceTab } from './AttendanceTab';
import { ProfileHeader } from './ProfileHeader';
import { ProfileTab } from './ProfileTab';
import { RankingsTab } from './RankingsTab';
import { RemarksTab } from './RemarksTab';
import { studentService } from './studentService';

const TABS = [
  { id: 'Profile', labelKey: 'studentProfile.profile' },
  { id: 'Attendance', labelKey: 'studentProfile.attendance' },
  { id: 'Remarks', labelKey: 'studentProfile.remarks' },
  { id: 'Rankings', labelKey: 'studentProfile.rankings' },
] as const;
type StudentTab = (typeof TABS)[number]['id'];

const TAB_COLOR = inkOnPale(TeacherColors.headerBackground);

/** What a teacher may know of one student. */
export function StudentProfileScreen({ route }: ScreenProps<ClassesParams, 'StudentProfile'>) {
  const { t } = useAppTranslation();
  const student = readStudentCard(route.params?.student);
  const { id } = student;
  const profile = useKeyedLoad(
    id ? String(id) : null,
    // The other tabs wait for it.
    () => soon(studentService.getStudentProfile(id)),
    useLoadAfterSending('classes'),
  );
  const [tab, setTab] = useState<StudentTab>('Profile');

  const renderTab = () => {
    // Only the open tab exists: each loads whenever it is shown, and a pull loads the header's record too.
    const props = { studentId: id, refreshProfile: profile.refresh };
    if (tab === 'Attendance') return <AttendanceTab {...props} />;
    if (tab === 'Remarks') return <RemarksTab {...props} />;
    if (tab === 'Rankings') return <RankingsTab {...props} />;
    return <ProfileTab load={profile} />;
  };
  const renderPage = () => {
    if (!id) return <EmptyState message={t('common.noData')} />;
    // The header grows with the profile.
    if (isAwaited(profile)) return <LoadingView />;
    return (
      <>
        <PillTabs
          tabs={TABS.map(({ id, labelKey }) => ({ id, label: t(labelKey) }))}
          activeTab={tab}
          onTabPress={setTab}
          activeColor={TAB_COLOR}
        />
        {renderTab()}
      </>
    );
  };
  return (
    <Screen>
      <ProfileHeader student={student} classData={readClassCard(route.params?.classData)} profile={profile.data} />
      {renderPage()}
    </Screen>
  );
}
