import { Image, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Dialog } from '@/components/Dialog';
import { Touchable } from '@/components/Touchable';
import { currentMonth } from '@/dates/calendar';
import type { Translate } from '@/i18n/i18n';
import { getInstalledAppVersion } from '@/platform/appVersion';
import { openWebAddress } from '@/platform/openUrl';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { readProductInfo } from '../productInfo';

type AboutModalProps = { visible: boolean; onClose: () => void; t: Translate };

/** What app this is, in which version, and who made it. */
export function AboutModal({ visible, onClose, t }: AboutModalProps) {
  const styles = createStyles(useTheme().colors);
  const { developerName, websiteUrl } = readProductInfo();
  return (
    <Dialog visible={visible} title={t('profile.about')} closedBy="tapBeside" onClose={onClose}>
      <View style={styles.product}>
        <Image source={require('@/assets/images/app-icon.png')} style={styles.logo} resizeMode="contain" />
        <AppText style={styles.name}>Tavenor</AppText>
        <AppText look="body">{`${t('profile.version')} ${getInstalledAppVersion()}`}</AppText>
      </View>
      <View style={styles.divider} />
      <AppText look="body" style={[styles.centred, styles.tagline]}>
        {t('profile.tagline')}
      </AppText>
      {developerName ? (
        <View style={styles.row}>
          <AppText look="body">{t('profile.developer')}</AppText>
          <AppText look="label" style={styles.value}>
            {developerName}
          </AppText>
        </View>
      ) : null}
      {websiteUrl ? (
        <Touchable
          role="link"
          onPress={() => void openWebAddress(websiteUrl).catch(() => undefined)}
          style={styles.row}
        >
          <AppText look="body">{t('profile.website')}</AppText>
          <AppText look="label" style={[styles.value, styles.link]}>
            {websiteUrl.replace(/^https?:\/\//i, '').replace(/\/.*$/, '')}
          </AppText>
        </Touchable>
      ) : null}
      <AppText look="detail" style={[styles.centred, styles.copyright]}>
        {`© ${currentMonth().year} Tavenor`}
      </AppText>
    </Dialog>
  );
}

const createStyles = styleFactory((colors) => ({
  product: { alignItems: 'center', gap: 4 },
  logo: {
    width: moderateScale(72),
    height: moderateScale(72),
    marginBottom: Spacing.sm,
    borderRadius: Radius.lg,
  },
  name: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.xl) },
  divider: { height: 1, marginVertical: Spacing.md, backgroundColor: colors.divider },
  centred: { textAlign: 'center' },
  tagline: { marginBottom: Spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.md, minHeight: 44 },
  value: { flex: 1, textAlign: 'right' },
  link: { color: colors.utilityBlue },
  copyright: { marginTop: Spacing.md },
}));
