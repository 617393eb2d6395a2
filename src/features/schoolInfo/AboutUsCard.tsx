import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { getLocalizedArray, getLocalizedValue } from '@/i18n/localizedFields';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import { InfoCard } from './InfoCard';
import type { SchoolAbout } from './schoolInfoRecord';

export function AboutUsCard({ about }: { about: SchoolAbout }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const values = getLocalizedArray(about, 'values');
  const renderText = (field: 'description' | 'vision' | 'mission') => {
    const text = getLocalizedValue(about, field);
    return text ? (
      <AppText look="body" style={styles.text}>
        {text}
      </AppText>
    ) : null;
  };
  return (
    <InfoCard glyph="ℹ️" title={t('schoolInfo.aboutUs')}>
      {renderText('description')}
      {(['vision', 'mission'] as const).map((field) => (
        <View key={field} style={styles.part}>
          <AppText role="heading" look="label">
            {t(`schoolInfo.${field}`)}
          </AppText>
          {renderText(field)}
        </View>
      ))}
      {values.length > 0 ? (
        <View style={styles.part}>
          <AppText role="heading" look="label">
            {t('schoolInfo.values')}
          </AppText>
          {values.map((value, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a school may write one value twice, and none of them moves.
            <View key={index} style={styles.value}>
              <AppText look="body" style={[styles.text, styles.bullet]}>
                •
              </AppText>
              <AppText look="body" style={[styles.text, styles.valueText]}>
                {value}
              </AppText>
            </View>
          ))}
        </View>
      ) : null}
    </InfoCard>
  );
}

const createStyles = styleFactory((colors) => ({
  part: { gap: Spacing.xs },
  text: { lineHeight: moderateScale(21) },
  value: { flexDirection: 'row', gap: Spacing.sm },
  bullet: { color: colors.success },
  valueText: { flex: 1 },
}));
