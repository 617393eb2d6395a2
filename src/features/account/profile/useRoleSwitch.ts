import { useEffect, useState } from 'react';
import { showFailure } from '@/components/showFailure';
import { useSending } from '@/core/http/useSending';
import { rememberSession } from '@/core/session/rememberSession';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { roleSwitchService, type SwitchableRole } from '../roleSwitchService';

const { shouldShowRoleSwitch, getOppositeRole, switchRole } = roleSwitchService;

/** The change of sides between teacher and guardian, where the screen offers one. */
export function useRoleSwitch(isOffered: boolean) {
  const { t } = useAppTranslation();
  const [isAvailable, setIsAvailable] = useState(false);
  const { isLoading: isSwitching, send } = useSending();
  const { send: askOnce } = useSending();

  useEffect(() => {
    if (isOffered) void shouldShowRoleSwitch().then(setIsAvailable);
  }, [isOffered]);

  const changeSides = (role: SwitchableRole) =>
    send(async () => {
      const isSameSession = rememberSession();
      try {
        // The app opens anew in the other role.
        await switchRole(role);
      } catch (error) {
        if (isSameSession()) showFailure(error, 'settings.switchRoleError');
      }
    });

  // A second tap would put a second question over the other role's home.
  const askToSwitch = () =>
    askOnce(async () => {
      const role = await getOppositeRole();
      if (!role) {
        showAlert(t('common.error'), t('settings.noOtherRole', { role: t('settings.teacher') }));
        return;
      }
      const question = t('settings.switchRoleConfirmWithRole', { role: t(`settings.${role}`) });
      showAlert(t('settings.switchRole'), question, [
        { text: t('common.cancel'), style: 'cancel' },
        { text: t('settings.switch'), onPress: () => void changeSides(role) },
      ]);
    });

  return { isAvailable, isSwitching, askToSwitch };
}
