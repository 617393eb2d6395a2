import FileText from 'lucide-react-native/icons/file-text';
import Globe from 'lucide-react-native/icons/globe';
import Heart from 'lucide-react-native/icons/heart';
import Info from 'lucide-react-native/icons/info';
import MapPin from 'lucide-react-native/icons/map-pin';
import Moon from 'lucide-react-native/icons/moon';
import Shield from 'lucide-react-native/icons/shield';
import { useState } from 'react';
import { Image, ScrollView, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useSheetClearance } from '@/components/BottomSheet';
import { Card } from '@/components/Card';
import { LanguageModal } from '@/components/LanguageModal';
import { Screen } from '@/components/Screen';
import { SettingsRow } from '@/components/SettingsRow';
import { SettingsSection } from '@/components/SettingsSection';
import { syncAppLanguage } from '@/i18n/language';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { getInstalledAppVersion } from '@/platform/appVersion';
import type { ScreenProps } from '@/routing/defineRoutes';
import { FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { CompareIcon } from '../CompareIcon';
import { PublicHeader } from '../PublicHeader';
import type { HomeStackParams, PublicTab } from '../routes';

const QUICK_LINKS = [
  { tab: 'MapTab', label: 'public.tabs.map', detail: 'public.menu.mapSubtitle', Icon: MapPin, color: '#10B981' },
  {
    tab: 'CompareTab',
    label: 'public.tabs.compare',
    detail: 'public.menu.compareSubtitle',
    Icon: CompareIcon,
    color: '#6366F1',
  },
  {
    tab: 'FavoriteTab',
    label: 'public.tabs.favorites',
    detail: 'public.menu.favoritesSubtitle',
    Icon: Heart,
    color: '#EC4899',
  },
] as const;

const DOCUMENTS = [
  { route: 'About', label: 'drawer.about', Icon: Info, color: '#3B82F6' },
  { route: 'TermsAndConditions', label: 'drawer.termsConditions', Icon: FileText, color: '#F97316' },
  { route: 'PrivacyPolicy', label: 'drawer.privacyPolicy', Icon: Shield, color: '#10B981' },
] as const;

/** The settings of the public directory, and the ways to its other pages. */
export function PublicMenuScreen({ navigation }: ScreenProps<HomeStackParams, 'PublicMenu'>) {
  const { t, language } = useAppTranslation();
  const { colors, isDark, toggleTheme } = useTheme();
  const styles = createStyles(colors);
  const [isChoosingLanguage, setIsChoosingLanguage] = useState(false);

  const openTab = (tab: PublicTab) => {
    // The second tap of a quick pair comes when the menu has gone: going back would then leave the tab again.
    if (!navigation.isFocused()) return;
    navigation.getParent()?.navigate(tab);
    navigation.goBack();
  };

  return (
    <Screen>
      <PublicHeader title={t('public.menu.title')} />
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingBottom: useSheetClearance() }]}
      >
        <Card style={styles.product}>
          <Image source={require('@/assets/images/app-icon.png')} style={styles.logo} />
          <View style={styles.productTexts}>
            <AppText look="heading" style={styles.name}>
              {t('public.common.appName')}
            </AppText>
            <AppText look="body">{t('drawer.educationDirectory')}</AppText>
          </View>
        </Card>
        <SettingsSection title={t('public.menu.quickLinks')}>
          {QUICK_LINKS.map(({ tab, label, detail, ...look }) => (
            <SettingsRow key={tab} {...look} label={t(label)} detail={t(detail)} onPress={() => openTab(tab)} />
          ))}
        </SettingsSection>
        <SettingsSection title={t('drawer.settings')}>
          <SettingsRow
            Icon={Moon}
            color="#8B5CF6"
            label={t('drawer.darkMode')}
            detail={t('public.menu.darkModeSubtitle')}
            isOn={isDark}
            onToggle={toggleTheme}
          />
          <SettingsRow
            Icon={Globe}
            color="#06B6D4"
            label={t('drawer.language')}
            detail={t('public.menu.languageSubtitle')}
            onPress={() => setIsChoosingLanguage(true)}
          />
        </SettingsSection>
        <SettingsSection title={t('drawer.general')}>
          {DOCUMENTS.map(({ route, label, ...look }) => (
            <SettingsRow key={route} {...look} label={t(label)} onPress={() => navigation.navigate(route)} />
          ))}
        </SettingsSection>
        <AppText look="detail" style={styles.version}>
          {t('public.about.version', { version: getInstalledAppVersion() })}
        </AppText>
      </ScrollView>
      <LanguageModal
        visible={isChoosingLanguage}
        selectedLanguage={language}
        onClose={() => setIsChoosingLanguage(false)}
        // Where the choice cannot be kept, it holds until the app is closed.
        onSelectLanguage={(code) => void syncAppLanguage(code).catch(() => undefined)}
      />
    </Screen>
  );
}

const createStyles = styleFactory(() => ({
  content: { gap: Spacing.lg, padding: Spacing.md },
  product: { flexDirection: 'row', alignItems: 'center', gap: Spacing.md },
  logo: { width: moderateScale(72), height: moderateScale(72), borderRadius: Radius.lg },
  productTexts: { flex: 1, gap: 2 },
  name: { fontSize: moderateScale(FontSize.xl) },
  version: { textAlign: 'center' },
}));
