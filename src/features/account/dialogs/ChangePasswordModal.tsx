import { useRef } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Dialog } from '@/components/Dialog';
import { useIsInSight } from '@/components/useIsInSight';
import { usePasswordForm } from '@/components/usePasswordForm';
import { rememberSession } from '@/core/session/rememberSession';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { PasswordInput } from './PasswordInput';
import { CHANGE_UNANSWERED, type PasswordChange, sendPasswordChange, validatePasswordChange } from './passwordChange';

const FIELDS: {
  name: keyof PasswordChange;
  labelKey: string;
  placeholderKey: string;
  autoComplete: 'current-password' | 'new-password';
}[] = [
  {
    name: 'currentPassword',
    labelKey: 'profile.currentPassword',
    placeholderKey: 'profile.enterCurrentPassword',
    autoComplete: 'current-password',
  },
  {
    name: 'newPassword',
    labelKey: 'profile.newPassword',
    placeholderKey: 'profile.enterNewPassword',
    autoComplete: 'new-password',
  },
  {
    name: 'confirmation',
    labelKey: 'profile.confirmNewPassword',
    placeholderKey: 'profile.confirmNewPassword',
    autoComplete: 'new-password',
  },
];

type ChangePasswordModalProps = { visible: boolean; onClose: () => void; onSuccess: () => void };

/** Stays mounted while it is closed: a change that is still on its way then goes on, and no second one can begin. */
export function ChangePasswordModal({ visible, onClose, onSuccess }: ChangePasswordModalProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const isShown = useRef(false);
  isShown.current = useIsInSight() && visible;
  const form = usePasswordForm({
    initial: { currentPassword: '', newPassword: '', confirmation: '' },
    validate: validatePasswordChange,
    async send(change) {
      const isSameSession = rememberSession();
      const failure = await sendPasswordChange(change);
      // Nobody sees the dialog any more.
      if (failure && !isShown.current && isSameSession()) showAlert(t('common.error'), t(failure));
      return failure;
    },
    unanswered: CHANGE_UNANSWERED,
    onSuccess() {
      close();
      onSuccess();
    },
  });
  const close = () => {
    form.reset();
    onClose();
  };

  return (
    <Dialog
      visible={visible}
      title={t('profile.changePassword')}
      closedBy="closeButton"
      isBusy={form.isLoading}
      error={form.error && t(form.error)}
      onClose={close}
    >
      <View style={styles.form}>
        {FIELDS.map(({ name, labelKey, placeholderKey, autoComplete }) => (
          <PasswordInput
            key={name}
            label={t(labelKey)}
            placeholder={t(placeholderKey)}
            value={form.passwords[name]}
            onChangeText={(text) => form.changePassword(name, text)}
            error={form.fieldErrors[name] && t(form.fieldErrors[name])}
            autoComplete={autoComplete}
            readOnly={form.isLoading}
            onSubmitEditing={name === 'confirmation' ? form.submit : undefined}
          />
        ))}
        <View style={styles.requirements}>
          <AppText look="label">{t('profile.passwordRequirements')}</AppText>
          {['profile.passwordReq1', 'profile.passwordReq2', 'profile.passwordReq3'].map((key) => (
            <AppText key={key} look="detail">{`•  ${t(key)}`}</AppText>
          ))}
        </View>
        <View style={styles.buttons}>
          <Button
            label={t('common.cancel')}
            variant="outlined"
            disabled={form.isLoading}
            style={styles.button}
            onPress={close}
          />
          <Button
            label={t('profile.changePassword')}
            isBusy={form.isLoading}
            style={styles.button}
            onPress={form.submit}
          />
        </View>
      </View>
    </Dialog>
  );
}

const createStyles = styleFactory((colors) => ({
  form: { gap: Spacing.md },
  requirements: { gap: 4, padding: 12, borderRadius: Radius.md, backgroundColor: colors.backgroundTertiary },
  // As wide as their labels need: a long one may take a line of its own.
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.sm },
  button: { flexGrow: 1, paddingHorizontal: Spacing.sm },
}));
