import Bell from 'lucide-react-native/icons/bell';
import Menu from 'lucide-react-native/icons/menu';
import { Image, StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText } from '@/components/AppText';
import { HeaderButton } from '@/components/HeaderButton';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, FontWeight, moderateScale, Radius, Spacing, TeacherColors } from '@/theme';

type PublicHomeHeaderProps = { onNotifications: () => void; onMenu: () => void };

/** The top of the public home: the app's own name, and the ways to notifications and menu. */
export function PublicHomeHeader({ onNotifications, onMenu }: PublicHomeHeaderProps) {
  const { t } = useAppTranslation();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { paddingTop: top + Spacing.sm }]}>
      <StatusBar barStyle="light-content" />
      <Image source={require('@/assets/images/app-icon.png')} style={styles.logo} />
      <View style={styles.texts}>
        <AppText role="heading" numberOfLines={1} style={styles.title}>
          {t('public.common.appName')}
        </AppText>
        <AppText numberOfLines={1} style={styles.subtitle}>
          {t('drawer.educationDirectory')}
        </AppText>
      </View>
      <HeaderButton label={t('drawer.notifications')} onPress={onNotifications}>
        <Bell size={22} color="#FFFFFF" />
      </HeaderButton>
      <HeaderButton label={t('public.menu.title')} onPress={onMenu}>
        <Menu size={22} color="#FFFFFF" />
      </HeaderButton>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: Spacing.md,
    paddingBottom: 12,
    backgroundColor: TeacherColors.headerBackground,
  },
  logo: { width: 36, height: 36, borderRadius: Radius.sm },
  texts: { flex: 1 },
  title: {
    color: '#FFFFFF',
    fontFamily: FontFamily.bold,
    fontWeight: FontWeight.bold,
    fontSize: moderateScale(FontSize.lg),
  },
  subtitle: { color: '#FFFFFF', fontFamily: FontFamily.medium, fontSize: moderateScale(FontSize.sm) },
});
