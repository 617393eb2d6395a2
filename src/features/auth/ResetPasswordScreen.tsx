import Check from 'lucide-react-native/icons/check';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useTranslation } from '@/i18n/useTranslation';
import { AuthColors, moderateScale } from '@/theme';
import { AuthButton } from './AuthButton';
import { AuthHeading } from './AuthHeading';
import { AuthPage } from './AuthPage';
import { authText } from './authText';
import { MIN_PASSWORD_LENGTH } from './authValidators';
import { ErrorBox } from './ErrorBox';
import { GlassPanel } from './GlassPanel';
import { GREEN_LOCK_LENGTH, PasswordField } from './PasswordField';
import { styles } from './ResetPasswordScreen.styles';
import { StepIndicator } from './StepIndicator';
import { useResetPasswordScreen } from './useResetPasswordScreen';

type ResetPasswordScreenProps = { otpToken: string; onBack: () => void; onSuccess: () => void };

export function ResetPasswordScreen({ otpToken, onBack, onSuccess }: ResetPasswordScreenProps) {
  const { t } = useTranslation();
  const form = useResetPasswordScreen(otpToken, onSuccess);
  const { fieldErrors, isLoading } = form;
  const { newPassword, confirmPassword } = form.passwords;

  if (form.isDone) {
    return (
      <AuthPage>
        <GlassPanel role="alert">
          <View style={styles.check}>
            <Check size={moderateScale(44)} color={AuthColors.textOnGradient} />
          </View>
          <AppText style={authText.title}>{t('auth.forgotPassword.resetSuccess')}</AppText>
          <AppText style={[authText.paragraph, styles.message]}>{t('auth.forgotPassword.resetSuccessMessage')}</AppText>
        </GlassPanel>
      </AuthPage>
    );
  }

  return (
    <AuthPage onBack={onBack} isLoading={isLoading}>
      <GlassPanel>
        <StepIndicator step={2} />
        <AuthHeading title={t('auth.forgotPassword.resetTitle')} text={t('auth.forgotPassword.resetSubtitle')} />
        <ErrorBox keepsRoom message={t(form.error)} />
        <PasswordField
          label={t('auth.forgotPassword.newPassword')}
          value={newPassword}
          onChangeText={(text) => form.changePassword('newPassword', text)}
          error={t(fieldErrors.newPassword ?? '', { min: MIN_PASSWORD_LENGTH })}
          isValid={newPassword.length >= GREEN_LOCK_LENGTH}
          autoComplete="new-password"
          readOnly={isLoading}
        />
        <PasswordField
          label={t('auth.forgotPassword.confirmPassword')}
          value={confirmPassword}
          onChangeText={(text) => form.changePassword('confirmPassword', text)}
          error={t(fieldErrors.confirmPassword ?? '')}
          isValid={confirmPassword.length >= GREEN_LOCK_LENGTH && confirmPassword === newPassword}
          autoComplete="new-password"
          readOnly={isLoading}
          onSubmitEditing={form.submit}
        />
        <AuthButton label={t('auth.forgotPassword.resetButton')} isLoading={isLoading} onPress={form.submit} />
      </GlassPanel>
    </AuthPage>
  );
}
