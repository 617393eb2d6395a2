import ArrowRight from 'lucide-react-native/icons/arrow-right';
import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { FailedLoad } from '@/components/FailedLoad';
import { LoadingView } from '@/components/LoadingView';
import { StatusPill } from '@/components/StatusPill';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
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
import { type ContextFields, toDashboardLeaveItem } from './dashboardLeaveItem';
import type { Decision } from './decisions';
import { PendingLeaveRow } from './PendingLeaveRow';
import type { PendingLeave } from './pendingLeave';

const MAX_DASHBOARD_PENDING_LEAVE_REQUESTS = 3;

type DashboardLeaveRequestsSectionProps = {
  title: string;
  load: KeyedLoad<PendingLeave>;
  contextFields: ContextFields;
  deciding?: Decision;
  onDecide: (decision: Decision) => void;
  onViewAll: () => void;
};

/** How many requests wait for an answer, and the first of them. */
export function DashboardLeaveRequestsSection(props: DashboardLeaveRequestsSectionProps) {
  const { title, load, contextFields, deciding, onDecide, onViewAll } = props;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const total = load.data?.total;

  const renderBody = () => {
    if (!load.data && load.status === 'loading') return <LoadingView />;
    if (!load.data) return <FailedLoad isSmall text={t('leave.loadFailed')} onRetry={load.reload} />;
    if (load.data.requests.length === 0) {
      return (
        <AppText look="body" style={styles.nothing}>
          {t('teacher.noPendingRequests')}
        </AppText>
      );
    }
    return load.data.requests
      .slice(0, MAX_DASHBOARD_PENDING_LEAVE_REQUESTS)
      .map((request, position) => (
        <PendingLeaveRow
          key={request.id ?? position}
          item={toDashboardLeaveItem(request, contextFields, t)}
          position={position}
          deciding={deciding}
          onDecide={onDecide}
        />
      ));
  };
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <AppText role="heading" look="heading" style={styles.title}>
          {title}
        </AppText>
        <StatusPill
          label={total === undefined ? `-- ${t('teacher.pending')}` : t('staff.common.pendingCount', { count: total })}
          color={total ? TeacherColors.accent : colors.neutral500}
        />
      </View>
      {renderBody()}
      <Pressable role="button" onPress={onViewAll} style={({ pressed }) => [styles.link, pressed && styles.pressed]}>
        <AppText style={styles.linkText}>{t('staff.common.viewAllRequests')}</AppText>
        <ArrowRight size={moderateScale(16)} color={inkOf(TeacherColors.accent, colors)} />
      </Pressable>
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { gap: 12 },
  top: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  title: { flex: 1 },
  nothing: { paddingVertical: Spacing.sm, textAlign: 'center' },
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
  pressed: { opacity: 0.7 },
  linkText: {
    flexShrink: 1,
    color: inkOf(TeacherColors.accent, colors),
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.base),
  },
}));
