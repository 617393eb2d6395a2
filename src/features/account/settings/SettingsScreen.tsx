import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LoadingView } from '@/components/LoadingView';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { AccountDialogs } from '../dialogs/AccountDialogs';
import { AccountMenu } from '../menu/AccountMenu';
import { useAccountMenu } from '../menu/useAccountMenu';
import { RoleSwitch } from '../RoleSwitch';
import { NoAccount } from './NoAccount';
import { ParentProfile } from './ParentProfile';
import { SwitchStudent } from './SwitchStudent';
import { useSettingsScreen } from './useSettingsScreen';

/** The guardian's own page: who is signed in, which child is chosen, and all settings. */
export function SettingsScreen() {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { bottom } = useSafeAreaInsets();
  const settings = useSettingsScreen();
  const menu = useAccountMenu({
    refusedNotificationsKey: 'settings.notificationsEnableError',
    onLanguageChanged: settings.reload,
  });
  const askToSignOut = () =>
    showAlert(t('common.logout'), t('settings.logoutConfirm'), [
      { text: t('common.cancel'), style: 'cancel' },
      { text: t('common.logout'), style: 'destructive', onPress: () => void menu.signOut() },
    ]);

  const renderAccount = () => {
    const { profile, hasTeacherRole } = settings.account ?? {};
    if (settings.isLoading) return <LoadingView text={t('common.loading')} />;
    if (!profile) {
      return <NoAccount failure={settings.failure} onRetry={settings.reloadFromServer} onLogoutPress={askToSignOut} />;
    }
    return (
      <ScrollView
        contentContainerStyle={[styles.content, { paddingBottom: bottom + 40 }]}
        showsVerticalScrollIndicator={false}
      >
        <ParentProfile profile={profile} />
        {settings.children.length > 0 ? (
          <SwitchStudent students={settings.children} onStudentPress={settings.chooseChild} />
        ) : null}
        {hasTeacherRole ? (
          <RoleSwitch
            title={t('settings.switchToTeacher')}
            subtitle={t('settings.accessTeacherPortal')}
            switchingText={t('settings.switching')}
            isSwitching={settings.isSwitchingRole}
            onPress={settings.askToBecomeTeacher}
          />
        ) : null}
        <AccountMenu menu={menu} darkModeText={t('settings.theme')} onLogoutPress={askToSignOut} />
      </ScrollView>
    );
  };

  return (
    <Screen>
      <ScreenHeader title={t('settings.title')} />
      {renderAccount()}
      <AccountDialogs menu={menu} isForGuardians />
    </Screen>
  );
}

const createStyles = styleFactory(() => ({
  content: { gap: Spacing.lg, padding: Spacing.md },
}));
