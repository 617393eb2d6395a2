import { PLAIN_KEYS, STORAGE_KEYS } from '@/core/session/config';
import { store } from '@/platform/store';
import { defineRoutes, type ScreenProps } from '@/routing/defineRoutes';
import { RouteStack } from '@/routing/RouteStack';
import { ForcePasswordChangeScreen } from './ForcePasswordChangeScreen';
import { ForgotPasswordStep1Screen } from './ForgotPasswordStep1Screen';
import { LoginScreen } from './LoginScreen';
import { OnboardingScreen } from './OnboardingScreen';
import { ResetPasswordScreen } from './ResetPasswordScreen';
import { SplashScreen } from './SplashScreen';

export type AuthParams = {
  Splash: undefined;
  Onboarding: undefined;
  Login: { email?: string; password?: string; autoLogin?: boolean } | undefined;
  ForgotPasswordStep1: undefined;
  ResetPassword: { identifier: string; identifierType: string; otpToken: string };
  ForcePasswordChange: { currentPassword: string };
};

function LoginRoute({ navigation, route }: ScreenProps<AuthParams, 'Login'>) {
  return (
    <LoginScreen
      initialEmail={route.params?.email}
      initialPassword={route.params?.password}
      autoLogin={route.params?.autoLogin}
      onLoginSuccess={(_role, requiresPasswordChange, currentPassword) => {
        // Without a forced change the root navigator shows the signed-in face.
        if (requiresPasswordChange) navigation.navigate('ForcePasswordChange', { currentPassword });
      }}
      onForgotPassword={() => navigation.navigate('ForgotPasswordStep1')}
    />
  );
}

const ForgotPasswordRoute = ({ navigation }: ScreenProps<AuthParams, 'ForgotPasswordStep1'>) => (
  <ForgotPasswordStep1Screen
    onBack={() => navigation.goBack()}
    onNext={({ identifier, identifierType, otpToken }) =>
      navigation.navigate('ResetPassword', { identifier, identifierType, otpToken })
    }
  />
);

const ResetPasswordRoute = ({ navigation, route }: ScreenProps<AuthParams, 'ResetPassword'>) => (
  <ResetPasswordScreen
    {...route.params}
    onBack={() => navigation.goBack()}
    onSuccess={() => navigation.popTo('Login')}
  />
);

function ForcePasswordChangeRoute({ navigation, route }: ScreenProps<AuthParams, 'ForcePasswordChange'>) {
  const endForcedChange = async () => {
    await store.multiRemove([
      STORAGE_KEYS.AUTH_TOKEN,
      STORAGE_KEYS.TEMP_AUTH_TOKEN,
      STORAGE_KEYS.USER_DATA,
      STORAGE_KEYS.ACTIVE_ROLE,
      PLAIN_KEYS.TEMP_ACCESS_TOKEN,
    ]);
    navigation.reset({ index: 0, routes: [{ name: 'Login' }] });
  };
  return (
    <ForcePasswordChangeScreen currentPassword={route.params.currentPassword} onPasswordChanged={endForcedChange} />
  );
}

const authRoutes = defineRoutes<AuthParams>({
  Splash: { getComponent: () => SplashScreen },
  Onboarding: { getComponent: () => OnboardingScreen },
  Login: { getComponent: () => LoginRoute },
  ForgotPasswordStep1: { getComponent: () => ForgotPasswordRoute },
  ResetPassword: { getComponent: () => ResetPasswordRoute },
  ForcePasswordChange: { getComponent: () => ForcePasswordChangeRoute },
});

/** The sign-in face: from the splash to a session. */
export const AuthNavigator = () => (
  <RouteStack
    routes={authRoutes}
    initialRouteName="Splash"
    screenOptions={{ animation: 'fade', contentStyle: { backgroundColor: 'transparent' } }}
  />
);
