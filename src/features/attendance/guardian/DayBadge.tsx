import CalendarDays from 'lucide-react-native/icons/calendar-days';
import { StyleSheet, View } from 'react-native';
import { moderateScale, Radius, useTheme } from '@/theme';
import { readMark } from '../marks';

/** The sign of a day's mark, in its colour. */
export function DayBadge({ status, size }: { status: string; size: number }) {
  const { colors } = useTheme();
  const mark = readMark(status);
  const Icon = mark?.Icon ?? CalendarDays;
  const color = colors[mark?.color ?? 'neutral500'];
  const diameter = moderateScale(size);
  return (
    <View style={[styles.disc, { width: diameter, height: diameter, backgroundColor: `${color}1F` }]}>
      <Icon size={diameter / 2} color={color} />
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', borderRadius: Radius.full },
});
