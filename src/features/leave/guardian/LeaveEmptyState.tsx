import List from 'lucide-react-native/icons/list';
import ZoomIn from 'lucide-react-native/icons/zoom-in';
import { View } from 'react-native';
import { EmptyState } from '@/components/EmptyState';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import type { GuardianLeaveType } from './guardianLeave';
import { GUARDIAN_LEAVE_STATUSES } from './guardianLeaveStatuses';

const KINDS = {
  ...GUARDIAN_LEAVE_STATUSES,
  All: { Icon: List, emptyKey: 'leaveRequest.emptyAll' },
  Search: { Icon: ZoomIn, emptyKey: 'leaveRequest.emptySearch' },
};

type LeaveEmptyStateProps = {
  /** The tab, or that somebody searches. */
  filterType: keyof typeof KINDS;
  searchQuery?: string;
  selectedLeaveType?: GuardianLeaveType;
};

/** Says that there are no such requests. */
export function LeaveEmptyState({ filterType, searchQuery, selectedLeaveType }: LeaveEmptyStateProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { Icon, emptyKey } = KINDS[filterType];
  const advice = t('announcement.emptySearchDesc');
  const isSearch = filterType === 'Search';
  const hints = [isSearch && searchQuery ? `"${searchQuery}" ${advice}` : t(`${emptyKey}Desc`)];
  if (selectedLeaveType && filterType === 'Pending') hints.push(`${selectedLeaveType} ${t('leaveRequest.noRequests')}`);
  if (isSearch || (selectedLeaveType && filterType === 'Approved')) hints.push(advice);
  return (
    <EmptyState
      icon={
        <View style={styles.disc}>
          <Icon size={moderateScale(32)} color={colors.primary} />
        </View>
      }
      message={t(emptyKey)}
      hint={hints.join('\n')}
    />
  );
}

const createStyles = styleFactory((colors) => ({
  disc: {
    width: moderateScale(72),
    height: moderateScale(72),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: `${colors.primary}15`,
  },
}));
