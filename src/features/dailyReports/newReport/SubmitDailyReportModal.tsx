import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { BottomSheet, useSheetClearance } from '@/components/BottomSheet';
import { Button } from '@/components/Button';
import { FieldButton } from '@/components/FieldButton';
import { FormBody } from '@/components/FormBody';
import { FormField } from '@/components/FormField';
import { SheetHeader } from '@/components/SheetHeader';
import { TextField } from '@/components/TextField';
import { useFieldInSight } from '@/components/useFieldInSight';
import type { FormSheetProps } from '@/components/useFormSheet';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { closingKeyboardOnDrag } from '@/platform/keyboard';
import { Spacing, styleFactory, useTheme } from '@/theme';
import type { DailyReportRecipient, NewDailyReport, ReportDraft } from '../dailyReportTypes';
import { REPORT_COLOR } from '../reportLooks';
import type { ReportPortal } from '../reportPortals';
import { CategoryChoice } from './CategoryChoice';
import { RecipientChoice } from './RecipientChoice';
import { useNewReportForm } from './useNewReportForm';

type SubmitDailyReportProps = FormSheetProps & {
  portal: ReportPortal;
  recipients: KeyedLoad<DailyReportRecipient[]>;
  onSubmit: (report: NewDailyReport, draft: ReportDraft) => void;
};

/** The sheet in which a new report is written. */
export function SubmitDailyReportModal(props: SubmitDailyReportProps) {
  const { portal, visible, draftKey, isSending, recipients, onClose, onCancel, onSubmit } = props;
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const paddingBottom = useSheetClearance();
  const scrollRef = useRef<ScrollView>(null);
  const place = useFieldInSight(scrollRef);
  const { form, errorOf, isChoosing, ...actions } = useNewReportForm(portal, draftKey, recipients.data, onSubmit);
  const isLoading = recipients.status !== 'ready';
  const subject = place('subject');
  const message = place('message');

  return (
    // A tap beside it may be a slip: only the button throws away what was written.
    <BottomSheet hasCloseButton isResumed height="85%" visible={visible} onClose={onClose}>
      <SheetHeader title={t('screens.submitReport')} onClose={onCancel} />
      <ScrollView
        ref={scrollRef}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom }]}
        {...closingKeyboardOnDrag}
      >
        <FormBody isSending={isSending} style={styles.body}>
          <FormField isRequired label={t('screens.category')} error={errorOf('category')}>
            <CategoryChoice chosen={form.category} onToggled={actions.toggleCategory} />
          </FormField>
          <FormField isRequired label={t('screens.sendTo')} error={errorOf('recipient')}>
            <FieldButton
              label={t('screens.sendTo')}
              Icon={ChevronDown}
              value={isLoading ? '' : form.recipient?.name}
              placeholder={t(isLoading ? 'common.loading' : 'screens.selectRecipient')}
              isBusy={isLoading}
              isOpen={isChoosing}
              isWrong={!!errorOf('recipient')}
              onPress={actions.toggleRecipients}
            />
            {isChoosing ? (
              <RecipientChoice load={recipients} chosen={form.recipient} onChosen={actions.chooseRecipient} />
            ) : null}
          </FormField>
          <View {...subject.group}>
            <TextField
              isRequired
              label={t('screens.subject')}
              placeholder={t('screens.subject')}
              value={form.subject}
              onChangeText={actions.setSubject}
              error={errorOf('subject')}
              {...subject.input}
            />
          </View>
          <View {...message.group}>
            <TextField
              isRequired
              multiline
              numberOfLines={6}
              label={t('screens.message')}
              placeholder={t('screens.message')}
              value={form.message}
              onChangeText={actions.setMessage}
              error={errorOf('message')}
              {...message.input}
            />
          </View>
        </FormBody>
        <Button
          color={REPORT_COLOR}
          label={t(isSending ? 'screens.submitting' : 'screens.submitReport')}
          isBusy={isSending}
          disabled={isLoading && !portal.marksFields}
          onPress={actions.submit}
        />
      </ScrollView>
    </BottomSheet>
  );
}

const createStyles = styleFactory(() => ({
  content: { gap: Spacing.md, padding: Spacing.md },
  body: { gap: Spacing.md },
}));
