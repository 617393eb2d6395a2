import { StyleSheet, View } from 'react-native';
import { moderateScale, useTheme } from '@/theme';
import { dayStatusLook } from './dayStatusLook';

/** A calendar leaf in the colours of a day's status. */
export function DayBadge({ status, size }: { status?: string | null; size: number }) {
  const { Icon, color, backgroundColor } = dayStatusLook(status, useTheme().colors);
  const diameter = moderateScale(size);
  return (
    <View style={[styles.disc, { width: diameter, height: diameter, backgroundColor }]}>
      <Icon size={diameter / 2} color={color} />
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', borderRadius: 999 },
});
