import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { logout } from '@/core/account/session';
import { useSending } from '@/core/http/useSending';
import {
  changeAppLanguage,
  getLanguageChangeErrorAlert,
  getLanguageChangeSuccessAlert,
  getThemeChangeSuccessAlert,
} from '@/i18n/language';
import type { LanguageCode } from '@/i18n/languageCode';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { areNotificationsEnabled, disableNotifications, enableNotifications } from '@/notifications/pushService';
import { showAlert } from '@/platform/alert';
import { useTheme } from '@/theme';

type AccountDialog = 'language' | 'password' | 'help' | 'about' | 'logout';

type AccountMenuOptions = {
  /** What to say when the phone allows no messages. */
  refusedNotificationsKey: string;
  /** Called when the user has read that the language has changed. */
  onLanguageChanged?: () => void;
};

export type AccountMenuState = ReturnType<typeof useAccountMenu>;

/** The settings and the dialogs that everybody has, whatever their role. */
export function useAccountMenu({ refusedNotificationsKey, onLanguageChanged }: AccountMenuOptions) {
  const { t } = useAppTranslation();
  const { toggleTheme } = useTheme();
  const navigation = useNavigation();
  const [shownDialog, setShownDialog] = useState<AccountDialog>();
  const [notificationsEnabled, setNotificationsEnabled] = useState(true);
  const { send } = useSending();

  useEffect(() => {
    void areNotificationsEnabled().then(setNotificationsEnabled);
  }, []);

  return {
    shownDialog,
    showDialog: setShownDialog,
    /** A password change that ends late must not close the dialog that was opened meanwhile. */
    closeDialog: (dialog: AccountDialog) => setShownDialog((shown) => (shown === dialog ? undefined : shown)),
    notificationsEnabled,

    toggleNotifications: (isOn: boolean) =>
      send(async () => {
        setNotificationsEnabled(isOn);
        if (!isOn) {
          await disableNotifications();
          showAlert(t('common.success'), t('settings.notificationsDisabled'));
        } else if (await enableNotifications()) {
          // The phone has a new address for messages, which the school only learns at a sign-in.
          const message = `${t('settings.notificationsEnabled')}\n${t('settings.notificationsReturnLater')}`;
          showAlert(t('common.success'), message);
        } else {
          setNotificationsEnabled(false);
          showAlert(t('common.error'), t(refusedNotificationsKey));
        }
      }),

    async toggleDarkMode(isDark: boolean) {
      await toggleTheme();
      const { title, message } = getThemeChangeSuccessAlert(isDark);
      showAlert(title, message);
    },

    async changeLanguage(code: LanguageCode) {
      try {
        await changeAppLanguage(code);
        const { title, message, ok } = getLanguageChangeSuccessAlert();
        showAlert(title, message, [{ text: ok, onPress: onLanguageChanged }]);
      } catch {
        const { title, message } = getLanguageChangeErrorAlert();
        showAlert(title, message);
      }
    },

    openTerms: () => navigation.navigate('TermsAndConditions'),
    openPrivacyPolicy: () => navigation.navigate('PrivacyPolicy'),

    signOut: () => logout().catch(() => showAlert(t('common.error'), t('settings.logoutError'))),
  };
}
