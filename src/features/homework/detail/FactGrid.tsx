import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Spacing, styleFactory, useTheme } from '@/theme';

export type Fact = [label: string, value: string | number | undefined];

type FactGridProps = {
  facts: Fact[];
  /** Draws the labels in capitals. */
  inCapitals?: boolean;
};

/** Labels with their values, in two columns. Facts without a value are left out. */
export function FactGrid({ facts, inCapitals }: FactGridProps) {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.grid}>
      {facts.map(([label, value]) =>
        value || value === 0 ? (
          <View key={label} style={styles.fact} accessible>
            <AppText look="detail" style={inCapitals && styles.capitals}>
              {label}
            </AppText>
            <AppText look="label">{value}</AppText>
          </View>
        ) : null,
      )}
    </View>
  );
}

const createStyles = styleFactory(() => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: Spacing.md },
  fact: { width: '50%', gap: 2, paddingRight: Spacing.sm },
  capitals: { textTransform: 'uppercase' },
}));
