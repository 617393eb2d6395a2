import { View } from 'react-native';
import { moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';
import { Card } from './Card';

type Fact = { label: string; value: string | number; color?: string };

/** A titled card of labels with what is known under each. */
export function FactsSection({ title, facts }: { title?: string; facts: Fact[] }) {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.section}>
      {title ? (
        <AppText role="heading" look="heading">
          {title}
        </AppText>
      ) : null}
      <Card style={styles.card}>
        {facts.map(({ label, value, color }, index) => (
          <View key={`${label} ${value}`} style={[styles.row, index > 0 && styles.laterRow]} accessible>
            <AppText look="body" style={styles.label}>
              {label}
            </AppText>
            <AppText look="label" style={[styles.value, !!color && { color }]}>
              {value}
            </AppText>
          </View>
        ))}
      </Card>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  section: { gap: Spacing.sm },
  card: { paddingVertical: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: moderateScale(11) },
  laterRow: { borderTopWidth: 1, borderTopColor: colors.divider },
  label: { flexShrink: 1 },
  // `minWidth` lets a browser break a long text without blanks.
  value: { flexGrow: 1, flexShrink: 1, flexBasis: '45%', minWidth: 0, textAlign: 'right' },
}));
