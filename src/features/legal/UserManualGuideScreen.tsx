import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { View } from 'react-native';
import { openUserManualGuide } from '@/components/contactHelpers';
import { LoadingView } from '@/components/LoadingView';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { styleFactory, useTheme } from '@/theme';

/** Hands over to the browser and goes back: a notification can only open a screen. */
export function UserManualGuideScreen() {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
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
    <View style={styles.screen}>
      <ScreenHeader title={t('profile.userManualGuide')} />
      <LoadingView />
    </View>
  );
}

const createStyles = styleFactory((colors) => ({ screen: { flex: 1, backgroundColor: colors.background } }));
