import Phone from 'lucide-react-native/icons/phone';
import { Pressable, StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { useTranslation } from '@/i18n/useTranslation';
import { moderateScale } from '@/theme';
import { AuthButton } from './AuthButton';
import { AuthField } from './AuthField';
import { AuthHeading } from './AuthHeading';
import { AuthPage } from './AuthPage';
import { TOUCH_SIZE } from './authLook';
import { authText } from './authText';
import { isValidPhone } from './authValidators';
import { ErrorBox } from './ErrorBox';
import type { VerifiedIdentifier } from './forgotPasswordStep1Logic';
import { GlassPanel } from './GlassPanel';
import { StepIndicator } from './StepIndicator';
import { useForgotPasswordStep1Screen } from './useForgotPasswordStep1Screen';

type ForgotPasswordStep1ScreenProps = { onBack: () => void; onNext: (verified: VerifiedIdentifier) => void };

export function ForgotPasswordStep1Screen({ onBack, onNext }: ForgotPasswordStep1ScreenProps) {
  const { t } = useTranslation();
  const { phone, error, isLoading, handlePhoneChange, handleNext } = useForgotPasswordStep1Screen(onNext);
  return (
    <AuthPage onBack={onBack} isLoading={isLoading}>
      <GlassPanel>
        <StepIndicator step={1} />
        <AuthHeading title={t('auth.forgotPassword.title')} text={t('auth.forgotPassword.step1Subtitle')} />
        <ErrorBox keepsRoom message={t(error)} />
        <AuthField
          label={t('auth.forgotPassword.phoneLabel')}
          placeholder={t('auth.forgotPassword.phonePlaceholder')}
          icon={Phone}
          value={phone}
          onChangeText={handlePhoneChange}
          isValid={isValidPhone(phone)}
          keyboardType="phone-pad"
          autoComplete="tel"
          readOnly={isLoading}
          onSubmitEditing={handleNext}
        />
        <AuthButton label={t('common.next')} isLoading={isLoading} onPress={handleNext} />
        <Pressable role="link" disabled={isLoading} onPress={onBack} style={styles.link}>
          <AppText style={authText.label}>{t('auth.forgotPassword.backToLogin')}</AppText>
        </Pressable>
      </GlassPanel>
    </AuthPage>
  );
}

const styles = StyleSheet.create({
  link: { minHeight: TOUCH_SIZE, alignItems: 'center', justifyContent: 'center', marginTop: moderateScale(4) },
});
