import type { ReactElement } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, styleFactory, useTheme } from '@/theme';

/** Names the columns of a report's rows. */
export function ResultHeading({ title }: { title: string }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.row}>
      <AppText role="heading" look="heading" style={styles.label}>
        {title}
      </AppText>
      <AppText look="detail" style={styles.percentage}>
        {t('studentReportCard.percentage')}
      </AppText>
      <AppText look="detail" style={styles.grade}>
        {t('studentReportCard.grade')}
      </AppText>
    </View>
  );
}

type ResultRowProps = { label: string; percentage: string; isFirst?: boolean; children: ReactElement };

/** Something that was marked, with its grade. */
export function ResultRow({ label, percentage, isFirst = false, children }: ResultRowProps) {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={[styles.row, !isFirst && styles.line]}>
      <AppText look="body" style={styles.label}>
        {label}
      </AppText>
      <AppText look="label" style={styles.percentage}>
        {percentage}
      </AppText>
      {children}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: moderateScale(48), paddingVertical: 6 },
  line: { borderTopWidth: 1, borderTopColor: colors.divider },
  label: { flex: 1, color: colors.textPrimary },
  percentage: { textAlign: 'right' },
  grade: { minWidth: moderateScale(44), textAlign: 'center' },
}));
