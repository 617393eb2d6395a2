import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import type { IconDrawing } from '@/components/IconDrawing';
import { fittingLine } from '@/platform/fittingLine';
import { FontFamily, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';

type SheetSectionProps = {
  Icon: IconDrawing;
  title: string;
  color: string;
  /** Stands at the end of the title. */
  action?: ReactNode;
  children: ReactNode;
};

/** A titled part of a sheet: a text, or whatever else it is given. */
export function SheetSection({ Icon, title, color, action, children }: SheetSectionProps) {
  const styles = createStyles(useTheme().colors);
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Icon size={moderateScale(18)} color={color} />
        <AppText role="heading" look="label" style={styles.title}>
          {title}
        </AppText>
        {action}
      </View>
      {typeof children === 'string' ? (
        <AppText look="body" selectable>
          {children}
        </AppText>
      ) : (
        children
      )}
    </Card>
  );
}

/** A single fact, tinted so that it is found at a glance. */
export function SheetFact({
  Icon,
  label,
  value,
  color,
}: {
  Icon: IconDrawing;
  label: string;
  value: string;
  color: string;
}) {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={[styles.fact, { backgroundColor: `${color}1F` }]}>
      <Icon size={moderateScale(20)} color={color} />
      <View style={styles.factTexts}>
        <AppText look="detail">{label}</AppText>
        <AppText look="label" style={{ color }} {...fittingLine}>
          {value}
        </AppText>
      </View>
    </View>
  );
}

const createStyles = styleFactory(() => ({
  card: { gap: Spacing.sm },
  head: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  title: { flex: 1, fontFamily: FontFamily.bold },
  fact: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, padding: Spacing.md, borderRadius: 16 },
  factTexts: { flex: 1, gap: 2 },
}));
