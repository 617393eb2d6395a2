import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import { Text, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import type { IconDrawing } from '@/components/IconDrawing';
import { SectionHeader } from '@/components/SectionHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { fittingLine } from '@/platform/fittingLine';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

type ActionItemProps = { Icon: IconDrawing; label: string; accentColor: string; badge?: number; onPress: () => void };

function ActionItem({ Icon, label, accentColor, badge = 0, onPress }: ActionItemProps) {
  const styles = createStyles(useTheme().colors);
  return (
    <Card onPress={onPress} aria-label={badge > 0 ? `${label}, ${badge}` : label} style={styles.item}>
      <View style={[styles.disc, { backgroundColor: `${accentColor}26` }]}>
        <Icon size={moderateScale(22)} color={accentColor} />
        {badge > 0 ? (
          <View style={[styles.badge, { backgroundColor: accentColor }]}>
            <Text style={styles.count}>{badge}</Text>
          </View>
        ) : null}
      </View>
      <AppText look="label" style={styles.label} {...fittingLine}>
        {label}
      </AppText>
    </Card>
  );
}

type QuickActionsCardProps = { upcomingExams: number; onAttendancePress: () => void; onExamsPress: () => void };

/** What guardians look up most often. */
export function QuickActionsCard({ upcomingExams, onAttendancePress, onExamsPress }: QuickActionsCardProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <View>
      <SectionHeader title={t('home.quickActions')} />
      <View style={styles.row}>
        <ActionItem
          Icon={CalendarCheck}
          label={t('home.attendance')}
          accentColor="#16A34A"
          onPress={onAttendancePress}
        />
        <ActionItem
          Icon={ClipboardList}
          label={t('home.exams')}
          accentColor="#9333EA"
          badge={upcomingExams}
          onPress={onExamsPress}
        />
      </View>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  row: { flexDirection: 'row', gap: 12 },
  item: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, padding: 10 },
  disc: {
    width: moderateScale(40),
    height: moderateScale(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
  },
  badge: {
    position: 'absolute',
    top: -4,
    right: -4,
    minWidth: 20,
    minHeight: 20,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Spacing.xs,
    borderWidth: 2,
    borderColor: colors.surface,
    borderRadius: 10,
  },
  count: { color: colors.white, fontFamily: FontFamily.bold, fontSize: FontSize.xs },
  label: { flex: 1 },
}));
