import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { NetworkPicture } from '@/components/NetworkPicture';
import { getLocalizedValue } from '@/i18n/localizedFields';
import { FontFamily, FontSize, FontWeight, moderateScale, Radius, Shadows, Spacing } from '@/theme';
import { SchoolInfoBackButton } from './SchoolInfoBackButton';
import type { SchoolInfoRecord } from './schoolInfoRecord';

/** White in both themes, so that every school's logo looks as it was made. */
export function SchoolInfoHeader({ schoolInfo }: { schoolInfo: SchoolInfoRecord }) {
  const name = getLocalizedValue(schoolInfo, 'school_name');
  const motto = getLocalizedValue(schoolInfo, 'motto');
  return (
    <View style={styles.band}>
      <View style={styles.back}>
        <SchoolInfoBackButton color="#000000" />
      </View>
      <View style={styles.logoBox}>
        <View style={styles.logo}>
          <NetworkPicture url={schoolInfo.logo_url} contentFit="contain">
            <AppText style={styles.glyph} allowFontScaling={false}>
              🎓
            </AppText>
          </NetworkPicture>
        </View>
      </View>
      {name ? (
        <AppText role="heading" style={styles.name}>
          {name}
        </AppText>
      ) : null}
      {motto ? <AppText style={styles.motto}>{motto}</AppText> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    alignItems: 'center',
    gap: Spacing.sm,
    paddingTop: Spacing.lg,
    paddingHorizontal: Spacing.lg,
    // The first card covers the lower half.
    paddingBottom: 2 * Spacing.lg,
    backgroundColor: '#FFFFFF',
  },
  back: { position: 'absolute', top: 0, left: 0 },
  logoBox: {
    ...Shadows.card,
    padding: Spacing.sm,
    marginBottom: Spacing.sm,
    borderRadius: Radius.xl,
    backgroundColor: '#FFFFFF',
  },
  logo: { width: moderateScale(88), height: moderateScale(88), alignItems: 'center', justifyContent: 'center' },
  glyph: { fontSize: 52, lineHeight: 64 },
  name: {
    fontFamily: FontFamily.bold,
    fontWeight: FontWeight.bold,
    fontSize: moderateScale(FontSize['2xl']),
    color: '#000000',
    textAlign: 'center',
  },
  motto: {
    fontFamily: FontFamily.regular,
    fontSize: moderateScale(FontSize.md),
    color: '#3A3A3C',
    textAlign: 'center',
  },
});
