import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/components/Button';
import { FormBody } from '@/components/FormBody';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useKeyboardHeight } from '@/platform/keyboard';
import type { ScreenProps } from '@/routing/defineRoutes';
import { Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import type { HomeworkParams } from '../../routes';
import { HomeworkForm } from './HomeworkForm';
import { useCreateHomeworkScreen } from './useCreateHomeworkScreen';

/** A teacher sets homework for one class. */
export function CreateHomeworkScreen(props: ScreenProps<HomeworkParams, 'CreateHomework'>) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { bottom } = useSafeAreaInsets();
  const keyboardHeight = useKeyboardHeight();
  const { form, subjects, classes, isSending, isBusy, submit, askToCancel } = useCreateHomeworkScreen(props);
  return (
    <Screen>
      <ScreenHeader
        title={t('homework.form.createTitle')}
        backgroundColor={TeacherColors.headerBackground}
        // What is on its way cannot be taken back.
        onBackPress={isSending ? undefined : askToCancel}
      />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: Math.max(bottom, keyboardHeight) + Spacing.lg }]}
      >
        <FormBody isSending={isSending} style={styles.fields}>
          <HomeworkForm form={form} subjects={subjects} classes={classes} />
        </FormBody>
        <View style={styles.buttons}>
          <Button
            variant="outlined"
            label={t('common.cancel')}
            disabled={isBusy}
            onPress={askToCancel}
            style={styles.button}
          />
          <Button
            label={t('homework.form.create')}
            isBusy={isBusy || form.arePicturesComing}
            onPress={submit}
            style={styles.button}
          />
        </View>
      </ScrollView>
    </Screen>
  );
}

const createStyles = styleFactory(() => ({
  content: { gap: Spacing.md, padding: Spacing.md },
  fields: { gap: Spacing.md },
  buttons: { flexDirection: 'row', gap: 12, marginTop: Spacing.sm },
  button: { flex: 1 },
}));
