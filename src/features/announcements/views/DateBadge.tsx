import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { FontFamily, FontSize, inkOf, moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import type { CalendarEventItem } from '../announcementTypes';

/** The day of an event, as on a tear-off calendar; nothing while the day is not known. */
export function DateBadge({ event: { day, month, categoryColor } }: { event: CalendarEventItem }) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const color = inkOf(categoryColor, colors);
  if (!day) return null;
  return (
    <View style={[styles.badge, { backgroundColor: `${color}1F` }]}>
      <AppText style={[styles.day, { color }]}>{day}</AppText>
      <AppText style={[styles.month, { color }]}>{month}</AppText>
    </View>
  );
}

const createStyles = styleFactory(() => ({
  badge: {
    minWidth: moderateScale(52),
    minHeight: moderateScale(52),
    alignItems: 'center',
    justifyContent: 'center',
    padding: 4,
    borderRadius: Radius.md,
  },
  day: { fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.xl) },
  month: { fontFamily: FontFamily.medium, fontSize: moderateScale(FontSize.xs), textTransform: 'uppercase' },
}));
