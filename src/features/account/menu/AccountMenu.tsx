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
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { openUserManualGuide, USER_MANUAL_GUIDE_URL } from '@/components/contactHelpers';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { readProductInfo } from '../productInfo';
import { AccountRow } from './AccountRow';
import type { AccountMenuState } from './useAccountMenu';

type AccountMenuProps = { menu: AccountMenuState; darkModeText: string; onLogoutPress: () => void };

/** The rows at the end of everybody's account screen. */
export function AccountMenu({ menu, darkModeText, onLogoutPress }: AccountMenuProps) {
  const { t } = useAppTranslation();
  const { colors, isDark } = useTheme();
  const { supportEmail, supportPhone } = readProductInfo();
  return (
    <>
      <Section title={t('settings.settings')}>
        <AccountRow
          Icon={Bell}
          color="#F59E0B"
          label={t('settings.notifications')}
          isOn={menu.notificationsEnabled}
          onToggle={menu.toggleNotifications}
        />
        <AccountRow Icon={Moon} color="#8B5CF6" label={darkModeText} isOn={isDark} onToggle={menu.toggleDarkMode} />
        <AccountRow
          Icon={Globe}
          color="#06B6D4"
          label={t('settings.language')}
          onPress={() => menu.showDialog('language')}
        />
      </Section>
      <Section title={t('profile.account')}>
        <AccountRow
          Icon={Lock}
          color="#EF4444"
          label={t('settings.changePassword')}
          onPress={() => menu.showDialog('password')}
        />
        {supportEmail || supportPhone ? (
          <AccountRow
            Icon={CircleHelp}
            color="#EC4899"
            label={t('settings.helpSupport')}
            onPress={() => menu.showDialog('help')}
          />
        ) : null}
        <AccountRow Icon={Info} color="#3B82F6" label={t('settings.about')} onPress={() => menu.showDialog('about')} />
        {USER_MANUAL_GUIDE_URL ? (
          <AccountRow
            Icon={BookOpen}
            color="#F97316"
            label={t('settings.userManualGuide')}
            onPress={openUserManualGuide}
          />
        ) : null}
        <AccountRow Icon={FileText} color="#6366F1" label={t('settings.termsAndConditions')} onPress={menu.openTerms} />
        <AccountRow
          Icon={Shield}
          color="#10B981"
          label={t('settings.privacyPolicy')}
          onPress={menu.openPrivacyPolicy}
        />
      </Section>
      <AccountRow Icon={LogOut} color={colors.error} label={t('common.logout')} isFinal onPress={onLogoutPress} />
    </>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.section}>
      <AppText role="heading" look="heading">
        {title}
      </AppText>
      {children}
    </View>
  );
}

const createStyles = styleFactory(() => ({ section: { gap: Spacing.sm } }));
