import { useState } from 'react';
import { View } from 'react-native';
import { EmptyState } from '@/components/EmptyState';
import { PillTabs } from '@/components/PillTabs';
import { dataOf } from '@/core/http/replies';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { styleFactory, TeacherColors, useTheme } from '@/theme';
import type { ClassesParams } from '../routes';
import { inkOnPale } from '../shared/classColors';
import { recordOf } from '../shared/recordOf';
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
  const styles = createStyles(useTheme().colors);
  const student = recordOf(route.params?.student);
  const { id } = student;
  const profile = useKeyedLoad(id ? String(id) : null, () => dataOf(studentService.getStudentProfile(id ?? '')));
  const [tab, setTab] = useState<StudentTab>('Profile');

  const renderTab = (studentId: NonNullable<typeof id>) => {
    // Only the open tab exists: each loads whenever it is shown, and a pull loads the header's record too.
    const props = { studentId, refreshProfile: profile.refresh };
    if (tab === 'Attendance') return <AttendanceTab {...props} />;
    if (tab === 'Remarks') return <RemarksTab {...props} />;
    if (tab === 'Rankings') return <RankingsTab {...props} />;
    return <ProfileTab load={profile} />;
  };
  return (
    <View style={styles.screen}>
      <ProfileHeader student={student} classData={recordOf(route.params?.classData)} profile={profile.data} />
      <PillTabs
        tabs={TABS.map(({ id, labelKey }) => ({ id, label: t(labelKey) }))}
        activeTab={tab}
        onTabPress={setTab}
        activeColor={TAB_COLOR}
      />
      {id ? renderTab(id) : <EmptyState message={t('common.noData')} />}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({ screen: { flex: 1, backgroundColor: colors.background } }));
