import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { NetworkPicture } from '@/components/NetworkPicture';
import { getUserInitials } from '@/components/userNames';
import type { AccountProfile } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, TeacherColors } from '@/theme';
import { greetingNow } from '../greetingNow';

const PHOTO_SIZE = moderateScale(48);

type WelcomeCardProps = { user: Pick<AccountProfile, 'name' | 'avatar' | 'department'> | null };

/** Greets the teacher by the time of day. It continues the header, but makes room for the lessons when they are scrolled. */
export function WelcomeCard({ user }: WelcomeCardProps) {
  const { t } = useAppTranslation();
  const name = user?.name || 'Teacher';
  return (
    <View style={styles.card}>
      <View style={styles.photo}>
        <NetworkPicture url={user?.avatar}>
          <AppText style={styles.initials} maxFontSizeMultiplier={1.3}>
            {user?.name ? getUserInitials(name) : 'T'}
          </AppText>
        </NetworkPicture>
      </View>
      <View style={styles.texts}>
        <AppText style={styles.small}>{t(`teacher.${greetingNow()}`)}</AppText>
        <AppText style={styles.name} numberOfLines={2}>
          {name}
        </AppText>
        <AppText style={styles.small} numberOfLines={1}>
          {user?.department || 'Department'}
        </AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    margin: -Spacing.md,
    marginBottom: 0,
    paddingHorizontal: Spacing.md,
    paddingBottom: 14,
    borderBottomLeftRadius: Radius.xl,
    borderBottomRightRadius: Radius.xl,
    backgroundColor: TeacherColors.headerBackground,
  },
  photo: {
    width: PHOTO_SIZE,
    height: PHOTO_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: PHOTO_SIZE / 2,
    overflow: 'hidden',
    backgroundColor: '#FFFFFF',
  },
  initials: {
    color: TeacherColors.headerBackground,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.md),
  },
  texts: { flex: 1 },
  small: { color: '#FFFFFF', fontFamily: FontFamily.medium, fontSize: moderateScale(FontSize.sm) },
  name: { color: '#FFFFFF', fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.lg) },
});
