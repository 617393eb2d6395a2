import Plus from 'lucide-react-native/icons/plus';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DetailSheet } from '@/components/attachments/DetailSheet';
import { Button } from '@/components/Button';
import { Screen } from '@/components/Screen';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Radius, Shadows, Spacing, styleFactory, useTheme } from '@/theme';
import { LeaveList } from '../shared/LeaveList';
import { ApplyLeaveModal } from './ApplyLeaveModal';
import { OwnLeaveCard } from './OwnLeaveCard';
import { OwnLeaveDetail } from './OwnLeaveDetail';
import { OWN_LEAVE_PORTALS, type OwnLeavePortal } from './ownLeavePortals';
import { OWN_LEAVE_COLOR } from './ownLeaveTypes';
import { useOwnLeaveScreen } from './useOwnLeaveScreen';

/** Teachers and office staff ask for leave themselves, and see what became of it. */
function OwnLeaveScreen({ portal }: { portal: OwnLeavePortal }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { bottom } = useSafeAreaInsets();
  const screen = useOwnLeaveScreen(portal);
  const closeRequest = () => screen.setOpenRequest(undefined);

  return (
    <Screen>
      <LeaveList
        title={t('leave.myLeaveRequests')}
        color={OWN_LEAVE_COLOR}
        load={screen.list}
        tab={screen.tab}
        onTabPress={screen.showTab}
        renderRequest={(request) => (
          <OwnLeaveCard request={request} onPress={screen.setOpenRequest} onWithdraw={screen.askToWithdraw} />
        )}
        loadingText={t('common.loading')}
        emptyText={t('leave.noRequestsFound')}
        countsTitle={t('leave.requestStatus')}
        // The button must not cover the last card.
        contentContainerStyle={{ paddingBottom: bottom + 100 }}
      />
      <Button
        Icon={Plus}
        label={t('leave.applyLeave')}
        onPress={screen.form.open}
        style={[styles.apply, { bottom: bottom + Spacing.md }]}
      />
      <DetailSheet item={screen.openRequest} onClose={closeRequest}>
        {(request, openAttachment) => (
          <OwnLeaveDetail
            portal={portal}
            request={request}
            onOpenAttachment={openAttachment}
            onClose={closeRequest}
            onWithdraw={screen.withdrawFromSheet}
          />
        )}
      </DetailSheet>
      <ApplyLeaveModal key={screen.form.number} {...screen.form.sheet} onSubmit={screen.apply} />
    </Screen>
  );
}

const createStyles = styleFactory(() => ({
  apply: { position: 'absolute', right: Spacing.md, borderRadius: Radius.full, ...Shadows.level2 },
}));

export const MyLeaveRequestScreen = () => <OwnLeaveScreen portal={OWN_LEAVE_PORTALS.teacher} />;
export const StaffMyLeaveRequestScreen = () => <OwnLeaveScreen portal={OWN_LEAVE_PORTALS.staff} />;
