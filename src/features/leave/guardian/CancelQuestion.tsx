import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Dialog } from '@/components/Dialog';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { GUARDIAN_LEAVE_STATUSES } from './guardianLeaveStatuses';

type CancelQuestionProps = { visible: boolean; onClose: () => void; onConfirm: () => void };

/** Asks before a request is withdrawn from the school. */
export function CancelQuestion({ visible, onClose, onConfirm }: CancelQuestionProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const confirm = () => {
    onClose();
    onConfirm();
  };
  return (
    <Dialog visible={visible} title={t('leaveRequest.confirmCancel')} onClose={onClose}>
      <AppText look="body" style={styles.text}>
        {t('leaveRequest.confirmCancelMessage')}
      </AppText>
      <View style={styles.buttons}>
        <Button variant="outlined" label={t('leaveRequest.doNotCancel')} onPress={onClose} style={styles.button} />
        <Button
          color={GUARDIAN_LEAVE_STATUSES.Rejected.color}
          label={t('leaveRequest.confirmCancelButton')}
          onPress={confirm}
          style={styles.button}
        />
      </View>
    </Dialog>
  );
}

const createStyles = styleFactory(() => ({
  text: { textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 12, marginTop: Spacing.lg },
  button: { flex: 1 },
}));
