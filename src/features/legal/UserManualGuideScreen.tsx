import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { openUserManualGuide } from '@/components/contactHelpers';
import { LoadingView } from '@/components/LoadingView';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';

/** Hands over to the browser and goes back: a notification can only open a screen. */
export function UserManualGuideScreen() {
  const { t } = useAppTranslation();
  const navigation = useNavigation();

  useFocusEffect(
    useCallback(() => {
      let hasLeft = false;
      void openUserManualGuide().then(() => {
        if (!hasLeft && navigation.canGoBack()) navigation.goBack();
      });
      return () => {
        hasLeft = true;
      };
    }, [navigation]),
  );

  return (
    <Screen>
      <ScreenHeader title={t('profile.userManualGuide')} />
      <LoadingView />
    </Screen>
  );
}
