import ArrowRight from 'lucide-react-native/icons/arrow-right';
import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import Clock from 'lucide-react-native/icons/clock';
import GraduationCap from 'lucide-react-native/icons/graduation-cap';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { roomText } from '@/components/roomText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import {
  FontFamily,
  FontSize,
  moderateScale,
  Radius,
  styleFactory,
  type ThemeColors,
  underWhite,
  useTheme,
} from '@/theme';
import type { TodayClassItem } from './teacherService';

/** How a lesson looks by its status. */
const looksIn = ({ isDark, ...colors }: ThemeColors) => ({
  completed: { Icon: CalendarCheck, color: '#6FADB5', background: '#E0F7FA', labelKey: 'classes.completed' },
  ongoing: { Icon: GraduationCap, color: colors.success, background: '#D1FAE5', labelKey: 'classes.ongoing' },
  upcoming: { Icon: Clock, color: isDark ? colors.textTertiary : '#9CA3AF', background: '#F3F4F6', labelKey: null },
});

/** One lesson: the class, when and where, and whether it is over. */
export function ClassCard({ classItem }: { classItem: TodayClassItem }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { grade, period, room, time, status } = classItem;
  const isMarked = status === 'completed' || status === 'ongoing';
  const { Icon, color, background, labelKey } = looksIn(colors)[isMarked ? status : 'upcoming'];
  const place = [period, roomText(t, room)].filter(Boolean).join(' • ');

  return (
    <View
      style={[
        styles.card,
        {
          borderColor: labelKey ? color : colors.borderDark,
          backgroundColor: colors.isDark ? colors.surface : background,
        },
      ]}
    >
      <View style={[styles.tile, { backgroundColor: color }]}>
        <Icon size={moderateScale(20)} color="#FFFFFF" />
      </View>
      <View style={styles.texts}>
        <AppText style={styles.grade}>{grade}</AppText>
        {[place, time].filter(Boolean).map((line) => (
          <AppText key={line} look="detail">
            {line}
          </AppText>
        ))}
      </View>
      {labelKey ? (
        <View style={[styles.pill, { backgroundColor: underWhite(color) }]}>
          <View style={styles.dot} />
          <AppText style={styles.status}>{t(labelKey)}</AppText>
        </View>
      ) : (
        <ArrowRight size={moderateScale(18)} color={colors.textTertiary} />
      )}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 10,
    borderRadius: Radius.md,
    borderWidth: 1.5,
  },
  tile: {
    width: moderateScale(40),
    height: moderateScale(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
  },
  texts: { flex: 1, gap: 1 },
  grade: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.base) },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: Radius.full,
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: '#FFFFFF' },
  status: {
    color: '#FFFFFF',
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.xs),
    textTransform: 'uppercase',
  },
}));
