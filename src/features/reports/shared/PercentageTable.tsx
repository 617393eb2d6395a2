import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, inkOf, moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { tintOf } from './accents';

type PercentageTableProps = { color: string; date: string; rows: { label: string; percentage: string }[] };

/** How well a student kept each discipline, as it was reported on a day. */
export function PercentageTable({ color, date, rows }: PercentageTableProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const heading = [styles.heading, { color: inkOf(color, colors) }];
  return (
    <View style={styles.table}>
      <View style={[styles.row, { backgroundColor: tintOf(color, '18') }]}>
        <AppText style={[heading, styles.label]}>{t('academicReport.discipline')}</AppText>
        <AppText look="detail">{date}</AppText>
        <AppText style={heading}>{t('academicReport.percentage')}</AppText>
      </View>
      {rows.map(({ label, percentage }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a table that nobody changes.
        <View key={index} style={[styles.row, index % 2 === 1 && styles.evenRow]}>
          <AppText look="body" style={[styles.label, styles.text]}>
            {label}
          </AppText>
          <AppText look="label">{`${percentage}%`}</AppText>
        </View>
      ))}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  table: { overflow: 'hidden', borderRadius: Radius.md, borderWidth: 1, borderColor: colors.divider },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  evenRow: { backgroundColor: colors.isDark ? 'rgba(255,255,255,0.03)' : 'rgba(0,0,0,0.012)' },
  heading: { fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.sm) },
  label: { flex: 1 },
  text: { color: colors.textPrimary },
}));
