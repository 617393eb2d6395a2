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
  const { openDialog, closeDialog } = menu;
  const infoText = isForGuardians ? inEnglish : t;
  return (
    <>
      <LanguageModal
        visible={openDialog === 'language'}
        selectedLanguage={language}
        closedBy={isForGuardians ? 'closeButton' : 'tapBeside'}
        onClose={() => closeDialog('language')}
        onSelectLanguage={menu.changeLanguage}
      />
      <ChangePasswordModal
        visible={openDialog === 'password'}
        onClose={() => closeDialog('password')}
        onSuccess={() => showAlert(t('common.success'), t('settings.passwordChanged'))}
      />
      <HelpSupportModal
        visible={openDialog === 'help'}
        t={infoText}
        closesAfterTap={isForGuardians}
        onClose={() => closeDialog('help')}
      />
      <AboutModal visible={openDialog === 'about'} t={infoText} onClose={() => closeDialog('about')} />
    </>
  );
}
