import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { getLocalizedValue } from '@/i18n/localizedFields';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing } from '@/theme';
import { GlyphSpot, InfoCard } from './InfoCard';
import type { SchoolContact } from './schoolInfoRecord';

const ROWS = [
  { glyph: '📍', label: 'schoolInfo.address', field: 'address' },
  { glyph: '📞', label: 'schoolInfo.phone', field: 'phone' },
  { glyph: '✉️', label: 'schoolInfo.email', field: 'email' },
  { glyph: '🌐', label: 'schoolInfo.website', field: 'website' },
  { glyph: '🕐', label: 'schoolInfo.officeHours', field: 'office_hours' },
] as const;

export function ContactInfoCard({ contact }: { contact: SchoolContact }) {
  const { t } = useAppTranslation();
  return (
    <InfoCard glyph="📞" title={t('schoolInfo.contactInfo')}>
      {ROWS.map(({ glyph, label, field }) => {
        const value = getLocalizedValue(contact, field);
        return (
          <View key={field} style={styles.row}>
            <GlyphSpot>{glyph}</GlyphSpot>
            <View style={styles.texts}>
              <AppText look="detail">{t(label)}</AppText>
              {value ? <AppText look="label">{value}</AppText> : null}
            </View>
          </View>
        );
      })}
    </InfoCard>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: Spacing.xs / 2 },
});
