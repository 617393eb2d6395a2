import ArrowRight from 'lucide-react-native/icons/arrow-right';
import { Pressable } from 'react-native';
import { AppText } from '@/components/AppText';
import { LoadedCard } from '@/components/LoadedCard';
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

  return (
    <LoadedCard
      title={title}
      count={{
        label: total === undefined ? `-- ${t('teacher.pending')}` : t('staff.common.pendingCount', { count: total }),
        color: total ? TeacherColors.accent : colors.neutral500,
      }}
      load={load}
      rows={load.data?.requests.slice(0, MAX_DASHBOARD_PENDING_LEAVE_REQUESTS)}
      renderRow={(request, position) => (
        <PendingLeaveRow
          key={request.id ?? position}
          item={toDashboardLeaveItem(request, contextFields, t)}
          position={position}
          deciding={deciding}
          onDecide={onDecide}
        />
      )}
      emptyText={t('teacher.noPendingRequests')}
      failedText={t('leave.loadFailed')}
    >
      <Pressable role="button" onPress={onViewAll} style={({ pressed }) => [styles.link, pressed && styles.pressed]}>
        <AppText style={styles.linkText}>{t('staff.common.viewAllRequests')}</AppText>
        <ArrowRight size={moderateScale(16)} color={inkOf(TeacherColors.accent, colors)} />
      </Pressable>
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
  pressed: { opacity: 0.7 },
  linkText: {
    flexShrink: 1,
    color: inkOf(TeacherColors.accent, colors),
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.base),
  },
}));
