import ClipboardCheck from 'lucide-react-native/icons/clipboard-check';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { FailedLoad } from '@/components/FailedLoad';
import { FormBody } from '@/components/FormBody';
import { LoadingView } from '@/components/LoadingView';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { GuardianColors, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { PickedFileCard } from '../../PickedFileCard';
import type { HomeworkParams } from '../../routes';
import { writeSize } from './submissionImages';
import { useSubmitHomeworkScreen } from './useSubmitHomeworkScreen';

const COLOR = GuardianColors.headerBackground;

type SubmitHomeworkProps = ScreenProps<HomeworkParams, 'SubmitHomework'>;

/** A guardian hands in a child's work as photos. */
export function SubmitHomeworkScreen(props: SubmitHomeworkProps) {
  const { homeworkId, studentId } = props.route.params ?? {};
  // A push message can lead from one homework to another: the photos of the first are none of the second.
  return <SubmissionForm key={`${studentId}/${homeworkId}`} {...props} />;
}

function SubmissionForm(props: SubmitHomeworkProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { bottom } = useSafeAreaInsets();
  const { homework, load, attachments, arePicturesComing, isSubmitting, ...actions } = useSubmitHomeworkScreen(props);

  const renderBody = () => {
    if (!homework) {
      if (load.status === 'loading') return <LoadingView color={COLOR} />;
      return <FailedLoad text={t('homework.submit.loadError')} load={load} />;
    }
    return (
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + Spacing.lg }]}>
        <Card style={styles.group}>
          <AppText look="heading">{homework.title}</AppText>
          {homework.description ? <AppText look="body">{homework.description}</AppText> : null}
          <AppText look="label">{`${t('homework.submit.subject')}: ${homework.subject ?? ''}`}</AppText>
          <AppText look="label">{`${t('homework.submit.dueDate')}: ${homework.end_date ?? ''}`}</AppText>
        </Card>
        <FormBody isSending={isSubmitting} style={styles.group}>
          <AppText look="heading">{t('homework.submit.attachments')}</AppText>
          {attachments.map((image) => (
            <PickedFileCard
              key={image.uri}
              name={image.name}
              size={writeSize(image.size)}
              pictureUri={image.uri}
              onRemove={() => actions.removeImage(image)}
            />
          ))}
          {attachments.length === 0 ? (
            <View style={styles.empty}>
              <AppText look="body" style={styles.emptyText}>
                {t('homework.submit.noAttachments')}
              </AppText>
            </View>
          ) : null}
          <Button
            variant="outlined"
            label={t('homework.submit.attachFile')}
            Icon={ClipboardCheck}
            isBusy={arePicturesComing}
            onPress={() => void actions.attachImages()}
          />
        </FormBody>
        <Button
          label={isSubmitting ? t('homework.submit.submitting') : `📤 ${t('homework.submit.submitHomework')}`}
          isBusy={isSubmitting || arePicturesComing}
          onPress={() => void actions.submit()}
        />
      </ScrollView>
    );
  };

  return (
    <Screen>
      <ScreenHeader title={t('homework.submit.title')} subtitle={load.child?.name} backgroundColor={COLOR} />
      {renderBody()}
    </Screen>
  );
}

const createStyles = styleFactory((colors) => ({
  content: { gap: Spacing.lg, padding: Spacing.md },
  group: { gap: Spacing.sm },
  empty: {
    padding: Spacing.lg,
    borderRadius: Radius.md,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.borderDark,
  },
  emptyText: { fontStyle: 'italic', textAlign: 'center' },
}));
