import { Fragment } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import type { IconDrawing } from '@/components/IconDrawing';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

export type Figure = { value: number; unit: string; label: string; color: string; Icon: IconDrawing };

/** Counts of lessons, side by side. */
export function FiguresCard({ figures }: { figures: Figure[] }) {
  const styles = createStyles(useTheme().colors);
  return (
    <Card style={styles.card}>
      {figures.map(({ value, unit, label, color, Icon }, index) => (
        <Fragment key={`${label} ${unit}`}>
          {index > 0 ? <View style={styles.divider} /> : null}
          <View style={styles.column}>
            <View style={[styles.ring, { borderColor: color }]}>
              <Icon size={moderateScale(18)} color={color} />
            </View>
            <AppText style={styles.value}>{value}</AppText>
            <AppText look="detail" style={styles.text}>
              {unit}
            </AppText>
            <AppText look="label" style={styles.text}>
              {label}
            </AppText>
          </View>
        </Fragment>
      ))}
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { flexDirection: 'row', paddingHorizontal: 0 },
  column: { flex: 1, alignItems: 'center', gap: 2, paddingHorizontal: Spacing.xs },
  divider: { width: 1, marginVertical: Spacing.xs, backgroundColor: colors.border },
  ring: {
    width: moderateScale(36),
    height: moderateScale(36),
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 2,
    borderRadius: Radius.full,
    borderWidth: 2,
  },
  value: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.xl) },
  text: { textAlign: 'center' },
}));
