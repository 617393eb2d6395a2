import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { NetworkPicture } from '@/components/NetworkPicture';
import { ScreenHeader } from '@/components/ScreenHeader';
import type { AccountProfile } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import { PROFILE_VARIANTS, type ProfileVariant } from './profileVariants';

/** The first letter of the first two words, of which a name may have only one. */
const initialsOf = (name: string) =>
  name
    .split(' ')
    .flatMap((word) => [...word].slice(0, 1))
    .slice(0, 2)
    .join('')
    .toUpperCase();

type ProfileHeaderProps = { variant: ProfileVariant; user: AccountProfile | null };

/** The bar of the account screen, with who is signed in. */
export function ProfileHeader({ variant, user }: ProfileHeaderProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { fallbackNameKey, number, isTab } = PROFILE_VARIANTS[variant];
  const name = user?.name || t(fallbackNameKey);
  return (
    <ScreenHeader
      title={t('profile.profileSettings')}
      backgroundColor={TeacherColors.headerBackground}
      showBackButton={!isTab}
    >
      <View style={styles.person}>
        <View style={styles.ring}>
          <View style={styles.picture}>
            <NetworkPicture url={user?.avatar}>
              <AppText style={styles.initials} allowFontScaling={false}>
                {initialsOf(name)}
              </AppText>
            </NetworkPicture>
          </View>
        </View>
        <View style={styles.texts}>
          <AppText style={styles.name} numberOfLines={1}>
            {name}
          </AppText>
          <AppText style={styles.detail} numberOfLines={1}>
            {number ? user?.department || t('profile.department') : t('admin.roleLabel')}
          </AppText>
          {number ? (
            <AppText style={styles.detail} numberOfLines={1}>
              {`${t(number.labelKey)}: ${user?.[number.field] || 'N/A'}`}
            </AppText>
          ) : null}
        </View>
      </View>
    </ScreenHeader>
  );
}

const createStyles = styleFactory(() => ({
  person: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.md,
    paddingTop: Spacing.md,
    paddingBottom: Spacing.sm,
  },
  ring: { padding: 4, borderRadius: Radius.full, backgroundColor: TeacherColors.avatarRing },
  picture: {
    width: moderateScale(64),
    height: moderateScale(64),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: Radius.full,
    backgroundColor: '#FFFFFF',
  },
  initials: {
    color: TeacherColors.headerBackground,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize['2xl']),
  },
  texts: { flex: 1, gap: 2 },
  name: { color: '#FFFFFF', fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.lg) },
  detail: { color: '#FFFFFF', fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.base) },
}));
