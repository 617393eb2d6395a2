import { LanguageModal } from '@/components/LanguageModal';
import { i18n, type Translate } from '@/i18n/i18n';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { AccountMenuState } from '../menu/useAccountMenu';
import { AboutModal } from './AboutModal';
import { ChangePasswordModal } from './ChangePasswordModal';
import { HelpSupportModal } from './HelpSupportModal';

const inEnglish: Translate = (key) => i18n.t(key, { lng: 'en' });

type AccountDialogsProps = {
  menu: AccountMenuState;
  /** Guardians read about the app and its support in English. */
  isForGuardians?: boolean;
};

/** What the rows of `AccountMenu` open over the screen. */
export function AccountDialogs({ menu, isForGuardians = false }: AccountDialogsProps) {
  const { t, language } = useAppTranslation();
  const { shownDialog, closeDialog } = menu;
  const infoText = isForGuardians ? inEnglish : t;
  return (
    <>
      <LanguageModal
        visible={shownDialog === 'language'}
        selectedLanguage={language}
        closedBy={isForGuardians ? 'closeButton' : 'tapBeside'}
        onClose={() => closeDialog('language')}
        onSelectLanguage={menu.changeLanguage}
      />
      <ChangePasswordModal
        visible={shownDialog === 'password'}
        onClose={() => closeDialog('password')}
        onSuccess={() => showAlert(t('common.success'), t('settings.passwordChanged'))}
      />
      <HelpSupportModal
        visible={shownDialog === 'help'}
        t={infoText}
        closesAfterTap={isForGuardians}
        onClose={() => closeDialog('help')}
      />
      <AboutModal visible={shownDialog === 'about'} t={infoText} onClose={() => closeDialog('about')} />
    </>
  );
}
