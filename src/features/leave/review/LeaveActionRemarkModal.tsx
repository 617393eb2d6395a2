import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Dialog } from '@/components/Dialog';
import { TextField } from '@/components/TextField';
import { useDraft } from '@/core/session/useDraft';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, useTheme } from '@/theme';
import { type DecisionAction, decisionColor } from './decisions';

type RemarkProps = {
  /** Where its texts stand. */
  scope: string;
  /** Who asks for leave. */
  name?: string;
  draftKey: string;
  isSending: boolean;
  onClose: () => void;
  onConfirm: (remark: string) => void;
};

/** Asks for the remark that goes with a decision, as long as there is one. */
export function LeaveActionRemarkModal({ action, ...props }: RemarkProps & { action?: DecisionAction }) {
  const { t } = useAppTranslation();
  if (!action) return null;
  const title = t(`${props.scope}.${action === 'approve' ? 'remarkTitleApprove' : 'remarkTitleReject'}`);
  return (
    <Dialog visible title={title} onClose={props.onClose}>
      <RemarkForm action={action} {...props} />
    </Dialog>
  );
}

function RemarkForm({
  action,
  draftKey,
  scope,
  name,
  isSending,
  onClose,
  onConfirm,
}: RemarkProps & { action: DecisionAction }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const [remark, setRemark, forgetRemark] = useDraft(draftKey, '');
  const [isMissing, setIsMissing] = useState(false);
  const confirm = () => (remark.trim() ? onConfirm(remark.trim()) : setIsMissing(true));
  return (
    <View style={styles.form}>
      {name ? <AppText look="label">{name}</AppText> : null}
      <AppText look="body">{t(`${scope}.remarkSubtitle`)}</AppText>
      <TextField
        multiline
        autoFocus
        editable={!isSending}
        placeholder={t(`${scope}.remarkPlaceholder`)}
        aria-label={t(`${scope}.remarkPlaceholder`)}
        value={remark}
        onChangeText={(text) => {
          setRemark(text);
          setIsMissing(false);
        }}
        error={isMissing ? t(`${scope}.remarkRequired`) : undefined}
      />
      <View style={styles.buttons}>
        <Button
          variant="outlined"
          label={t('common.cancel')}
          disabled={isSending}
          onPress={() => {
            forgetRemark();
            onClose();
          }}
          style={styles.button}
        />
        <Button
          label={t(`${scope}.${action === 'approve' ? 'confirmApprove' : 'confirmReject'}`)}
          color={decisionColor(action, colors)}
          isBusy={isSending}
          onPress={confirm}
          style={styles.button}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: Spacing.md },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
