import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { getLocalizedValue } from '@/i18n/localizedFields';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing } from '@/theme';
import { InfoCard } from './InfoCard';
import type { SchoolAccreditation } from './schoolInfoRecord';

export function AccreditationCard({ accreditations }: { accreditations: SchoolAccreditation[] }) {
  const { t } = useAppTranslation();
  if (accreditations.length === 0) return null;
  return (
    <InfoCard glyph="📜" title={t('schoolInfo.accreditations')}>
      {accreditations.map((accreditation, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: one accreditation may be given twice, and none of them moves.
        <View key={index} style={styles.row}>
          <AppText look="label" style={styles.name}>
            {getLocalizedValue(accreditation, 'name')}
          </AppText>
          <AppText look="body">{accreditation.year}</AppText>
        </View>
      ))}
    </InfoCard>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: Spacing.md },
  name: { flex: 1, fontWeight: '700' },
});
