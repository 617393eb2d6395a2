import Plus from 'lucide-react-native/icons/plus';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/components/Button';
import { LoadedList } from '@/components/LoadedList';
import { PillTabs } from '@/components/PillTabs';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { StudentSelector } from '@/components/StudentSelector';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, Shadows, Spacing, styleFactory, useTheme } from '@/theme';
import { GUARDIAN_LEAVE_STATUSES, type GuardianLeaveStatus } from './guardianLeaveStatuses';
import { LeaveDetailModal } from './LeaveDetailModal';
import { LeaveRequestCard } from './LeaveRequestCard';
import { NewRequestModal } from './NewRequestModal';
import { useLeaveRequestScreen } from './useLeaveRequestScreen';

const TABS = Object.keys(GUARDIAN_LEAVE_STATUSES) as GuardianLeaveStatus[];

/** A guardian asks for leave for the children, and sees what became of it. */
export function LeaveRequestScreen() {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { bottom } = useSafeAreaInsets();
  const screen = useLeaveRequestScreen();
  const { leave, tab, students } = screen;
  const { Icon, emptyKey } = GUARDIAN_LEAVE_STATUSES[tab];

  return (
    <Screen>
      <ScreenHeader title={t('leaveRequest.title')}>
        {students.length > 1 ? (
          <View style={styles.selector}>
            <StudentSelector students={students} onStudentChange={screen.chooseChild} />
          </View>
        ) : null}
      </ScreenHeader>
      <PillTabs
        tabs={TABS.map((id) => ({ id, label: t(GUARDIAN_LEAVE_STATUSES[id].labelKey) }))}
        activeTab={tab}
        onTabPress={screen.showTab}
      />
      <LoadedList
        load={leave}
        data={leave.data?.requests.filter(({ status }) => status === tab)}
        renderItem={({ item }) => (
          <LeaveRequestCard
            request={item}
            status={tab}
            onPress={screen.setOpenRequest}
            onCancel={screen.cancelRequest}
          />
        )}
        failedText={t('leave.loadFailed')}
        emptyIcon={
          <View style={styles.disc}>
            <Icon size={moderateScale(32)} color={colors.primary} />
          </View>
        }
        emptyText={t(emptyKey)}
        emptyHint={t(`${emptyKey}Desc`)}
        contentContainerStyle={{ paddingBottom: bottom + 100 }}
      />
      <Button
        Icon={Plus}
        label={t('leaveRequest.newRequestButton')}
        onPress={() => screen.setForm({})}
        style={[styles.newRequest, { bottom: bottom + Spacing.md }]}
      />
      <NewRequestModal
        visible={!!screen.form}
        edited={screen.form?.edited}
        students={students}
        remainingDays={leave.data?.remainingDays}
        onClose={() => screen.setForm(undefined)}
        onSubmit={screen.submitRequest}
      />
      <LeaveDetailModal
        request={screen.openRequest}
        onClose={() => screen.setOpenRequest(undefined)}
        onCancel={screen.cancelRequest}
        onEdit={screen.editRequest}
      />
    </Screen>
  );
}

const createStyles = styleFactory((colors) => ({
  selector: { flexDirection: 'row', justifyContent: 'flex-end', marginTop: Spacing.sm },
  disc: {
    width: moderateScale(72),
    height: moderateScale(72),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: `${colors.primary}15`,
  },
  newRequest: { position: 'absolute', right: Spacing.md, borderRadius: Radius.full, ...Shadows.level2 },
}));
