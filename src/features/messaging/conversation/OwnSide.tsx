import { useRoute } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { showFailure } from '@/components/showFailure';
import { useSending } from '@/core/http/useSending';
import { getActiveRole } from '@/core/session/storedSession';
import { findContextToSwitchTo } from '@/core/session/targetContext';
import { roleSwitchService, type SwitchableRole } from '@/features/account/roleSwitchService';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { savePendingNavigation } from '@/notifications/pushRouting';
import { Spacing } from '@/theme';
import { ConversationFrame } from './ConversationFrame';

type OwnSideProps = {
  /** As whom the account takes part in the conversation. */
  role: SwitchableRole;
  children: ReactNode;
};

/**
 * A notification may lead a teacher to the conversation about an own child, or back. The school tells nothing of it before
 * the account has changed sides, and nobody does that without being asked.
 */
export function OwnSide({ role, children }: OwnSideProps) {
  const { t } = useAppTranslation();
  const { name, params } = useRoute();
  const [isOwn, setIsOwn] = useState<boolean>();
  const { isLoading: isChanging, send } = useSending();

  useEffect(() => {
    const look = async () => {
      const activeRole = (await getActiveRole()) ?? role;
      setIsOwn(activeRole === role || !(await findContextToSwitchTo(role)));
    };
    void look();
  }, [role]);

  const changeSides = () =>
    send(async () => {
      try {
        await roleSwitchService.switchRole(role);
        await savePendingNavigation({ ...params, screen: name });
      } catch (error) {
        showFailure(error, 'settings.switchRoleError');
      }
    });

  if (isOwn) return children;
  return (
    <ConversationFrame title={t('settings.switchRole')}>
      {isOwn === false ? (
        <View style={styles.question}>
          <AppText look="body">{t('settings.switchRoleConfirmWithRole', { role: t(`settings.${role}`) })}</AppText>
          <Button label={t('settings.switch')} isBusy={isChanging} onPress={changeSides} />
        </View>
      ) : null}
    </ConversationFrame>
  );
}

const styles = StyleSheet.create({
  question: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: Spacing.md, padding: Spacing.xl },
});
