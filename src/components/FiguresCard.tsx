import { Fragment } from 'react';
import { View } from 'react-native';
import { fittingLine } from '@/platform/fittingLine';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';
import { Card } from './Card';
import type { IconDrawing } from './IconDrawing';

export type Figure = {
  label: string;
  value: number | string;
  /** What is counted, where the label does not say it. */
  unit?: string;
  color: string;
  Icon: IconDrawing;
};

/** A few counts, side by side. */
export function FiguresCard({ figures }: { figures: Figure[] }) {
  const styles = createStyles(useTheme().colors);
  return (
    <Card style={styles.card}>
      {figures.map(({ label, value, unit, color, Icon }, index) => (
        <Fragment key={`${label} ${unit}`}>
          {index > 0 ? <View style={styles.divider} /> : null}
          <View style={styles.column} accessible aria-label={`${label}: ${value}${unit ? ` ${unit}` : ''}`}>
            <View style={[styles.ring, { borderColor: color }]}>
              <Icon size={moderateScale(18)} color={color} />
            </View>
            {/* A browser would not measure another value anew: the box stays as it is. */}
            <AppText key={value} style={styles.value} {...fittingLine}>
              {value}
            </AppText>
            {unit ? (
              <AppText look="detail" style={styles.text}>
                {unit}
              </AppText>
            ) : null}
            <AppText look={unit ? 'label' : 'detail'} style={styles.text}>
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
  column: { flex: 1, alignItems: 'center', gap: Spacing.xs, paddingHorizontal: Spacing.xs },
  divider: { width: 1, marginVertical: Spacing.xs, backgroundColor: colors.border },
  ring: {
    width: moderateScale(36),
    height: moderateScale(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    borderWidth: 2,
  },
  value: {
    alignSelf: 'stretch',
    color: colors.textPrimary,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.xl),
    textAlign: 'center',
  },
  text: { textAlign: 'center' },
}));
