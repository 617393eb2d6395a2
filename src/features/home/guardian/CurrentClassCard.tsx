import BookOpen from 'lucide-react-native/icons/book-open';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { StatusPill } from '@/components/StatusPill';
import { Touchable } from '@/components/Touchable';
import { formatTo12Hour } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { LivePill } from './LivePill';
import type { CurrentClassInfo } from './scheduleTypes';

const ATTENDANCE_COLORS: Record<string, string> = { present: '#10B981', absent: '#EF4444', leave: '#F59E0B' };
const GREY = '#9CA3AF';

/** How far the card reaches up into the header. */
export const CLASS_CARD_LIFT = 40;

type CurrentClassCardProps = {
  currentClass: CurrentClassInfo;
  /** Whether it is still going on. */
  isActive: boolean;
  /** Only a lesson that is over can be pressed. */
  onPress?: () => void;
};

/** Where the child is now, or was last. */
export function CurrentClassCard({ currentClass, isActive, onPress }: CurrentClassCardProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { subject, teacher, period, start_time, end_time, attendance_status: attendance } = currentClass;
  const content = (
    <>
      <View style={styles.tile}>
        <BookOpen size={moderateScale(24)} color={colors.white} />
      </View>
      <View style={styles.lines}>
        <View style={styles.line}>
          {isActive ? <LivePill /> : <StatusPill label="FINISHED" color={GREY} />}
          {attendance ? (
            <StatusPill
              label={attendance.replace(/(^|\s)\S/g, (letter) => letter.toUpperCase())}
              color={ATTENDANCE_COLORS[attendance.toLowerCase()] ?? GREY}
            />
          ) : null}
        </View>
        <View style={styles.line}>
          <AppText numberOfLines={1} style={styles.subject}>
            {subject}
          </AppText>
          <AppText style={styles.time}>
            {[start_time, end_time].map(formatTo12Hour).filter(Boolean).join(' - ')}
          </AppText>
        </View>
        <View style={styles.line}>
          <AppText look="detail" numberOfLines={1} style={styles.teacher}>
            {teacher}
          </AppText>
          {period === undefined ? null : <AppText look="detail">{`${t('home.period')} ${period}`}</AppText>}
        </View>
      </View>
    </>
  );
  if (isActive || !onPress) return <View style={styles.card}>{content}</View>;
  return (
    <Touchable onPress={onPress} style={styles.card}>
      {content}
    </Touchable>
  );
}

const createStyles = styleFactory((colors) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: -CLASS_CARD_LIFT,
    marginHorizontal: Spacing.md,
    padding: 12,
    borderWidth: 2,
    borderColor: `${colors.primary}${colors.isDark ? '4D' : '80'}`,
    borderRadius: Radius.xxl,
    backgroundColor: colors.surface,
    boxShadow: `0 4px 16px ${colors.primary}${colors.isDark ? '40' : '59'}`,
    zIndex: 1,
  },
  tile: {
    width: moderateScale(48),
    height: moderateScale(48),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
    backgroundColor: colors.primary,
  },
  lines: { flex: 1, gap: 4 },
  // What does not fit beside its neighbour goes below it.
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: Spacing.sm,
  },
  // The card does not scroll, so it must stay small.
  subject: { flexShrink: 1, color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(17) },
  teacher: { flexShrink: 1 },
  time: { color: colors.textPrimary, fontFamily: FontFamily.medium, fontSize: moderateScale(FontSize.sm) },
}));
