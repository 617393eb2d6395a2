import Bell from 'lucide-react-native/icons/bell';
import BookOpen from 'lucide-react-native/icons/book-open';
import CircleHelp from 'lucide-react-native/icons/circle-help';
import FileText from 'lucide-react-native/icons/file-text';
import Globe from 'lucide-react-native/icons/globe';
import Info from 'lucide-react-native/icons/info';
import Lock from 'lucide-react-native/icons/lock';
import LogOut from 'lucide-react-native/icons/log-out';
import Moon from 'lucide-react-native/icons/moon';
import Shield from 'lucide-react-native/icons/shield';
import { openUserManualGuide, USER_MANUAL_GUIDE_URL } from '@/components/contactHelpers';
import { SettingsRow } from '@/components/SettingsRow';
import { SettingsSection } from '@/components/SettingsSection';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { readProductInfo } from '../productInfo';
import type { AccountMenuState } from './useAccountMenu';

type AccountMenuProps = { menu: AccountMenuState; darkModeText: string; onLogoutPress: () => void };

/** The rows at the end of everybody's account screen. */
export function AccountMenu({ menu, darkModeText, onLogoutPress }: AccountMenuProps) {
  const { t } = useAppTranslation();
  const { colors, isDark } = useTheme();
  const { supportEmail, supportPhone } = readProductInfo();
  return (
    <>
      <SettingsSection title={t('settings.settings')}>
        <SettingsRow
          Icon={Bell}
          color="#F59E0B"
          label={t('settings.notifications')}
          isOn={menu.notificationsEnabled}
          onToggle={menu.toggleNotifications}
        />
        <SettingsRow Icon={Moon} color="#8B5CF6" label={darkModeText} isOn={isDark} onToggle={menu.toggleDarkMode} />
        <SettingsRow
          Icon={Globe}
          color="#06B6D4"
          label={t('settings.language')}
          onPress={() => menu.showDialog('language')}
        />
      </SettingsSection>
      <SettingsSection title={t('profile.account')}>
        <SettingsRow
          Icon={Lock}
          color="#EF4444"
          label={t('settings.changePassword')}
          onPress={() => menu.showDialog('password')}
        />
        {supportEmail || supportPhone ? (
          <SettingsRow
            Icon={CircleHelp}
            color="#EC4899"
            label={t('settings.helpSupport')}
            onPress={() => menu.showDialog('help')}
          />
        ) : null}
        <SettingsRow Icon={Info} color="#3B82F6" label={t('settings.about')} onPress={() => menu.showDialog('about')} />
        {USER_MANUAL_GUIDE_URL ? (
          <SettingsRow
            Icon={BookOpen}
            color="#F97316"
            label={t('settings.userManualGuide')}
            onPress={openUserManualGuide}
          />
        ) : null}
        <SettingsRow
          Icon={FileText}
          color="#6366F1"
          label={t('settings.termsAndConditions')}
          onPress={menu.openTerms}
        />
        <SettingsRow
          Icon={Shield}
          color="#10B981"
          label={t('settings.privacyPolicy')}
          onPress={menu.openPrivacyPolicy}
        />
      </SettingsSection>
      <SettingsRow Icon={LogOut} color={colors.error} label={t('common.logout')} isFinal onPress={onLogoutPress} />
    </>
  );
}
