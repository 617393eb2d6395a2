import type { ReactNode } from 'react';
import { Image, StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText } from '@/components/AppText';
import { HeaderAvatar } from '@/components/HeaderAvatar';
import { HeaderNotificationBell } from '@/components/HeaderNotificationBell';
import { NetworkPicture } from '@/components/NetworkPicture';
import { getUserInitials } from '@/components/userNames';
import { DEFAULT_SCHOOL_DISPLAY_NAME } from '@/core/account/schoolBranding';
import { type ProfileState, useProfile } from '@/core/account/useProfile';
import type { AppRole } from '@/core/session/types';
import { FontFamily, FontSize, FontWeight, moderateScale, Radius, Spacing, TeacherColors, useTheme } from '@/theme';

/** Shown while the name of the signed-in person is not known. */
const ROLE_INITIALS: Record<AppRole, string> = { guardian: 'U', teacher: 'T', staff: 'S', admin: 'A' };

type SchoolHeaderProps = {
  role: AppRole;
  /** Not where a tab of its own shows the account. */
  hasAvatar?: boolean;
  /** Stands below the school's name, on the same colour. */
  children?: ReactNode;
};

type SchoolBarProps = SchoolHeaderProps & Pick<ProfileState, 'profile' | 'school'>;

/** The top of every home: which school it is, and who is signed in. */
export const SchoolHeader = (props: SchoolHeaderProps) => <SchoolBar {...props} {...useProfile()} />;

/** The same, for a home that has the profile already: each `useProfile` asks for it anew. */
export function SchoolBar({ role, hasAvatar = true, children, profile, school }: SchoolBarProps) {
  const { colors } = useTheme();
  const { top } = useSafeAreaInsets();
  const barColor = {
    guardian: colors.headerBackground,
    teacher: TeacherColors.headerBackground,
    staff: TeacherColors.headerBackground,
    admin: colors.primary,
  }[role];
  return (
    <View style={[styles.header, { paddingTop: top + Spacing.sm, backgroundColor: barColor }]}>
      <StatusBar barStyle="light-content" />
      <View style={styles.row}>
        <View style={styles.logo}>
          <NetworkPicture url={school?.logo} contentFit="contain">
            <Image source={require('@/assets/images/app-icon.png')} style={styles.picture} />
          </NetworkPicture>
        </View>
        <AppText role="heading" numberOfLines={2} style={styles.name}>
          {school?.name || DEFAULT_SCHOOL_DISPLAY_NAME}
        </AppText>
        <HeaderNotificationBell role={role} />
        {hasAvatar ? (
          <HeaderAvatar
            role={role}
            pictureUrl={profile?.avatar}
            initials={profile?.name ? getUserInitials(profile.name) : ROLE_INITIALS[role]}
            barColor={barColor}
            label="Profile"
          />
        ) : null}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 12, paddingHorizontal: Spacing.md, paddingBottom: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm, zIndex: 1 },
  logo: { width: 40, height: 40, borderRadius: Radius.sm, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  name: {
    flex: 1,
    marginLeft: Spacing.xs,
    color: '#FFFFFF',
    fontFamily: FontFamily.bold,
    fontWeight: FontWeight.bold,
    fontSize: moderateScale(FontSize.md),
  },
});
