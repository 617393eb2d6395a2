import { useTranslation } from '@/i18n/useTranslation';
import { AuthButton } from './AuthButton';
import { AuthHeading } from './AuthHeading';
import { AuthPage } from './AuthPage';
import { MIN_PASSWORD_LENGTH } from './authValidators';
import { ErrorBox } from './ErrorBox';
import type { PasswordChange } from './forcePasswordChangeLogic';
import { GlassPanel } from './GlassPanel';
import { PasswordField } from './PasswordField';
import { useForcePasswordChangeScreen } from './useForcePasswordChangeScreen';

const FIELDS: { name: keyof PasswordChange; label: string; autoComplete: 'current-password' | 'new-password' }[] = [
  { name: 'oldPassword', label: 'auth.forcePasswordChange.currentPassword', autoComplete: 'current-password' },
  { name: 'newPassword', label: 'auth.forcePasswordChange.newPassword', autoComplete: 'new-password' },
  { name: 'confirmPassword', label: 'auth.forcePasswordChange.confirmPassword', autoComplete: 'new-password' },
];

type ForcePasswordChangeScreenProps = { currentPassword?: string; onPasswordChanged: () => Promise<void> };

export function ForcePasswordChangeScreen({ currentPassword = '', onPasswordChanged }: ForcePasswordChangeScreenProps) {
  const { t } = useTranslation();
  const form = useForcePasswordChangeScreen(currentPassword, onPasswordChanged);
  return (
    <AuthPage>
      <GlassPanel>
        <AuthHeading title={t('auth.forcePasswordChange.title')} text={t('auth.forcePasswordChange.infoText')} />
        <ErrorBox message={t(form.error)} />
        {FIELDS.map(({ name, label, autoComplete }) => (
          <PasswordField
            key={name}
            label={t(label)}
            value={form.passwords[name]}
            onChangeText={(text) => form.changePassword(name, text)}
            error={t(form.fieldErrors[name] ?? '')}
            isValid={form.passwords[name].length >= MIN_PASSWORD_LENGTH}
            autoComplete={autoComplete}
            readOnly={form.isLoading}
            onSubmitEditing={name === 'confirmPassword' ? form.submit : undefined}
          />
        ))}
        <AuthButton
          label={t('auth.forcePasswordChange.changeButton')}
          isLoading={form.isLoading}
          onPress={form.submit}
        />
      </GlassPanel>
    </AuthPage>
  );
}
