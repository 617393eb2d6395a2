import { Fragment } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { FEE_TABS, type FeeTab, TAB_NAMES } from './feeTabs';

/** How many invoices are open, and how many payments stand where. */
export function FeeCounts({ counts }: { counts: Record<FeeTab, number> }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <Card style={styles.card}>
      {TAB_NAMES.map((tab, index) => (
        <Fragment key={tab}>
          {index > 0 ? <View style={styles.divider} /> : null}
          <View style={styles.column} accessible aria-label={`${t(`fees.${tab}`)}: ${counts[tab]}`}>
            <View style={styles.figure}>
              <View style={[styles.dot, { backgroundColor: FEE_TABS[tab].color }]} />
              <AppText style={styles.count}>{counts[tab]}</AppText>
            </View>
            <AppText look="detail" style={styles.label}>
              {t(`fees.${tab}`)}
            </AppText>
          </View>
        </Fragment>
      ))}
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: {
    flexDirection: 'row',
    margin: Spacing.md,
    marginBottom: 0,
    paddingHorizontal: 0,
    paddingVertical: moderateScale(10),
  },
  column: { flex: 1, alignItems: 'center', paddingHorizontal: 2 },
  divider: { width: 1, marginVertical: Spacing.xs, backgroundColor: colors.border },
  figure: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: Radius.full },
  count: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.lg) },
  label: { textAlign: 'center' },
}));
