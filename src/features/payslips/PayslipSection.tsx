import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Spacing, styleFactory, useTheme } from '@/theme';

type PayslipRow = { labelKey: string; value: string; color?: string };

/** A part of a payslip: what each figure is called, and the figure. */
export function PayslipSection({ titleKey, rows }: { titleKey?: string; rows: PayslipRow[] }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.section}>
      {titleKey ? (
        <AppText role="heading" look="heading">
          {t(titleKey)}
        </AppText>
      ) : null}
      <Card style={styles.card}>
        {rows.map(({ labelKey, value, color }, index) => (
          <View key={labelKey} style={[styles.row, index > 0 && styles.laterRow]} accessible>
            <AppText look="body" style={styles.label}>{`${t(labelKey)}:`}</AppText>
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
  // `minWidth` lets a browser break a long reference.
  value: { flexGrow: 1, flexShrink: 1, flexBasis: '45%', minWidth: 0, textAlign: 'right' },
}));
