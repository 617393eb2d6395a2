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
import { Radius, Shadows, Spacing, styleFactory, useTheme } from '@/theme';
import { filterByCombined, filterBySearch, sortRequests } from './guardianLeave';
import { GUARDIAN_LEAVE_STATUSES, type GuardianLeaveStatus } from './guardianLeaveStatuses';
import { LeaveDetailModal } from './LeaveDetailModal';
import { LeaveEmptyState } from './LeaveEmptyState';
import { LeaveRequestCard } from './LeaveRequestCard';
import { NewRequestModal } from './NewRequestModal';
import { StatusChangeAlert } from './StatusChangeAlert';
import { useLeaveRequestScreen } from './useLeaveRequestScreen';
import { useStatusChange } from './useStatusChange';

const TABS = Object.keys(GUARDIAN_LEAVE_STATUSES) as GuardianLeaveStatus[];

// The page has no controls for these yet.
const SEARCH = '';
const ORDER = 'newest';

/** A guardian asks for leave for the children, and sees what became of it. */
export function LeaveRequestScreen() {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { bottom } = useSafeAreaInsets();
  const screen = useLeaveRequestScreen();
  const { leave, tab, students } = screen;
  const statusChange = useStatusChange(leave);
  const requests =
    leave.data && sortRequests(filterBySearch(filterByCombined(leave.data.requests, tab), SEARCH), ORDER);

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
        data={requests}
        renderItem={({ item }) => (
          <LeaveRequestCard
            request={item}
            status={tab}
            onPress={screen.setOpenRequest}
            onCancel={screen.cancelRequest}
          />
        )}
        failedText={t('leave.loadFailed')}
        ListHeaderComponent={
          statusChange ? <StatusChangeAlert key={statusChange.request.id} {...statusChange} /> : null
        }
        ListFooterComponent={requests?.length === 0 ? <LeaveEmptyState filterType={tab} /> : null}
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

const createStyles = styleFactory(() => ({
  selector: { flexDirection: 'row', justifyContent: 'flex-end', marginTop: Spacing.sm },
  newRequest: { position: 'absolute', right: Spacing.md, borderRadius: Radius.full, ...Shadows.level2 },
}));
