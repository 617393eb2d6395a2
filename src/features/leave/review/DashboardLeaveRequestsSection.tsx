import { useNavigation } from '@react-navigation/native';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import { AppText } from '@/components/AppText';
import { LoadedCard } from '@/components/LoadedCard';
import { Touchable } from '@/components/Touchable';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import {
  FontFamily,
  FontSize,
  inkOf,
  moderateScale,
  Radius,
  Spacing,
  styleFactory,
  TeacherColors,
  useTheme,
} from '@/theme';
import { toDashboardLeaveItem } from './dashboardLeaveItem';
import type { Decision } from './decisions';
import { PendingLeaveRow } from './PendingLeaveRow';
import type { LoadedPendingList } from './usePendingList';

const MAX_DASHBOARD_PENDING_LEAVE_REQUESTS = 3;

type DashboardLeaveRequestsSectionProps = {
  list: LoadedPendingList;
  deciding?: Decision;
  onDecide: (decision: Decision) => void;
};

/** How many requests wait for an answer, and the first of them. */
export function DashboardLeaveRequestsSection({ list, deciding, onDecide }: DashboardLeaveRequestsSectionProps) {
  const { titleKey, load, contextFields, route } = list;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { navigate } = useNavigation();
  const styles = createStyles(colors);
  const total = load.data?.total;
  // More may wait than the server lists: once those are decided, the next have to come first.
  const requests = load.data?.requests.length || !total ? load.data?.requests : undefined;

  return (
    <LoadedCard
      title={t(titleKey)}
      count={{
        label: total === undefined ? `-- ${t('teacher.pending')}` : t('staff.common.pendingCount', { count: total }),
        color: total ? TeacherColors.accent : colors.neutral500,
      }}
      load={load}
      rows={requests?.slice(0, MAX_DASHBOARD_PENDING_LEAVE_REQUESTS)}
      renderRow={(request, position) => (
        <PendingLeaveRow
          key={request.id || position}
          item={toDashboardLeaveItem(request, contextFields, t)}
          position={position}
          deciding={deciding}
          onDecide={onDecide}
        />
      )}
      emptyText={t('teacher.noPendingRequests')}
      failedText={t('leave.loadFailed')}
    >
      <Touchable
        aria-label={`${t(titleKey)}: ${t('staff.common.viewAllRequests')}`}
        onPress={() => navigate(route)}
        style={styles.link}
      >
        <AppText style={styles.linkText}>{t('staff.common.viewAllRequests')}</AppText>
        <ArrowRight size={moderateScale(16)} color={inkOf(TeacherColors.accent, colors)} />
      </Touchable>
    </LoadedCard>
  );
}

const createStyles = styleFactory((colors) => ({
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.sm,
    minHeight: 44,
    paddingVertical: Spacing.sm,
    paddingHorizontal: Spacing.md,
    borderRadius: Radius.md,
    backgroundColor: `${TeacherColors.accent}1F`,
  },
  linkText: {
    flexShrink: 1,
    color: inkOf(TeacherColors.accent, colors),
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.base),
  },
}));
