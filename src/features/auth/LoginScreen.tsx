import Mail from 'lucide-react-native/icons/mail';
import Phone from 'lucide-react-native/icons/phone';
import { useRef } from 'react';
import { Image, Pressable, Text, type TextInput, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useTranslation } from '@/i18n/useTranslation';
import { getInstalledAppVersion } from '@/platform/appVersion';
import { emailKeyboard } from '@/platform/emailKeyboard';
import { AuthButton } from './AuthButton';
import { AuthField } from './AuthField';
import { AuthPage } from './AuthPage';
import { authText } from './authText';
import { ErrorBox } from './ErrorBox';
import { GlassPanel } from './GlassPanel';
import { LanguageSwitch } from './LanguageSwitch';
import { styles } from './LoginScreen.styles';
import { GREEN_LOCK_LENGTH, PasswordField } from './PasswordField';
import { type LoginScreenProps, useLoginScreen } from './useLoginScreen';

const KEYBOARDS = { phone: 'phone-pad', email: emailKeyboard, unknown: 'default' } as const;

export function LoginScreen(props: LoginScreenProps) {
  const { t, language, changeLanguage } = useTranslation();
  const form = useLoginScreen(props);
  const passwordInput = useRef<TextInput>(null);
  const { isLoading } = form;

  return (
    <AuthPage corner={<LanguageSwitch language={language} onLanguageChosen={(code) => void changeLanguage(code)} />}>
      <GlassPanel>
        <Image source={require('@/assets/images/app-icon.png')} style={styles.logo} />
        <Text style={authText.title}>{t('auth.login.schoolName')}</Text>
        <Text style={authText.paragraph}>{t('auth.login.schoolType')}</Text>
        <AppText role="heading" style={[authText.title, styles.title]}>
          {t('auth.login.title')}
        </AppText>
        <ErrorBox keepsRoom message={t(form.error)} />

        <AuthField
          label={t('auth.login.emailOrPhone')}
          icon={form.inputType === 'phone' ? Phone : Mail}
          value={form.identifier}
          onChangeText={form.handleIdentifierChange}
          error={t(form.identifierError)}
          isValid={form.isValidInput}
          keyboardType={KEYBOARDS[form.inputType]}
          autoComplete="username"
          readOnly={isLoading}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => passwordInput.current?.focus()}
        />
        <PasswordField
          ref={passwordInput}
          label={t('auth.login.password')}
          value={form.password}
          onChangeText={form.handlePasswordChange}
          error={t(form.passwordError)}
          isValid={form.password.length >= GREEN_LOCK_LENGTH}
          autoComplete="current-password"
          readOnly={isLoading}
          returnKeyType="go"
          onSubmitEditing={form.handleLogin}
        />

        <View style={styles.options}>
          <Pressable
            role="checkbox"
            aria-label={t('auth.login.rememberMe')}
            aria-checked={form.rememberMe}
            disabled={isLoading}
            onPress={form.handleRememberMeToggle}
            style={styles.option}
          >
            <View style={[styles.box, form.rememberMe && styles.tickedBox]}>
              <AppText style={styles.tick}>{form.rememberMe ? '✓' : ''}</AppText>
            </View>
            <AppText style={[authText.label, styles.optionText]}>{t('auth.login.rememberMe')}</AppText>
          </Pressable>
          <Pressable role="link" disabled={isLoading} onPress={form.handleForgotPassword} style={styles.option}>
            <AppText style={[authText.label, styles.optionText]}>{t('auth.login.forgotPassword')}</AppText>
          </Pressable>
        </View>
        <AuthButton label={t('auth.login.loginButton')} isLoading={isLoading} onPress={form.handleLogin} />
      </GlassPanel>
      <AppText style={styles.version}>v{getInstalledAppVersion()}</AppText>
    </AuthPage>
  );
}
