import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import type { ComponentType } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AuthNavigator } from '@/features/auth/AuthNavigator';
import { PublicNavigator } from '@/features/directory/PublicNavigator';
import { processPendingNotificationNavigation } from '@/notifications/pushRouting';
import { matchBrowserHistory } from '@/routing/browserHistory';
import { navigationRef } from '@/routing/navigationRef';
import { useTheme } from '@/theme';
import { AppNavigator } from './AppNavigator';
import { type Face, useFace } from './useFace';

/** Functions, so that only the face that is shown is read from the bundle. */
const FACES: Record<Face, () => ComponentType> = {
  signedIn: () => AppNavigator,
  public: () => PublicNavigator,
  signIn: () => AuthNavigator,
};

type RootNavigatorProps = {
  /** Called once the first screen stands. */
  onReady?: () => void;
};

/** Chooses between the signed-in app, the public school directory and the sign-in screens. */
export function RootNavigator({ onReady }: RootNavigatorProps) {
  const { face, containerKey } = useFace();
  const { background, isDark, primaryDark, white } = useTheme().colors;
  if (!face) {
    return (
      // As the page and the splash screen around it.
      <View style={[styles.waiting, { backgroundColor: isDark ? background : primaryDark }]}>
        <ActivityIndicator size="large" color={white} />
      </View>
    );
  }
  const FaceNavigator = FACES[face]();
  return (
    <NavigationContainer
      key={containerKey}
      ref={navigationRef}
      onStateChange={matchBrowserHistory}
      onReady={() => {
        matchBrowserHistory();
        void processPendingNotificationNavigation();
        onReady?.();
      }}
      navigationInChildEnabled
      // Seen for a moment while a stack has nothing to show yet.
      theme={{ ...DefaultTheme, colors: { ...DefaultTheme.colors, background } }}
      documentTitle={{ formatter: () => 'Tavenor' }}
    >
      <FaceNavigator />
    </NavigationContainer>
  );
}

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
