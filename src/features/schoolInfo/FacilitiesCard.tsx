import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { getLocalizedValue } from '@/i18n/localizedFields';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { InfoCard } from './InfoCard';
import type { SchoolFacility } from './schoolInfoRecord';

export function FacilitiesCard({ facilities }: { facilities: SchoolFacility[] }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  if (facilities.length === 0) return null;
  return (
    <InfoCard glyph="🏫" title={t('schoolInfo.facilities')}>
      <View style={styles.grid}>
        {facilities.map((facility, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: ids may be missing, and no facility moves.
          <View key={index} style={styles.cell}>
            <View style={styles.disc}>
              <AppText style={styles.glyph} numberOfLines={1} allowFontScaling={false}>
                {facility.icon || '🏫'}
              </AppText>
            </View>
            <AppText look="label" style={styles.name}>
              {getLocalizedValue(facility, 'name')}
            </AppText>
            {facility.description ? (
              <AppText look="detail" numberOfLines={1} style={styles.description}>
                {getLocalizedValue(facility, 'description')}
              </AppText>
            ) : null}
          </View>
        ))}
      </View>
    </InfoCard>
  );
}

const createStyles = styleFactory((colors) => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: Spacing.lg },
  cell: { width: '50%', alignItems: 'center', gap: Spacing.xs, paddingHorizontal: Spacing.sm },
  disc: {
    width: 52,
    height: 52,
    marginBottom: Spacing.xs,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: Radius.full,
    backgroundColor: colors.backgroundTertiary,
  },
  glyph: { fontSize: 24, lineHeight: 32 },
  name: { fontWeight: '700', textAlign: 'center' },
  description: { textAlign: 'center' },
}));
