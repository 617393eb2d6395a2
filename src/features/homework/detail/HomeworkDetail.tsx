import { ScrollView, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useSheetClearance } from '@/components/BottomSheet';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontSize, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import type { HomeworkAttachment } from '../homeworkAttachments';
import { homeworkTypeKey } from '../homeworkRules';
import type { Homework } from '../homeworkTypes';
import { HomeworkPills } from '../list/HomeworkPills';
import { AttachmentRow } from './AttachmentRow';
import { FactGrid } from './FactGrid';
import type { HomeworkDetailModalProps } from './HomeworkDetailModal';

type HomeworkDetailProps<Record extends Homework> = Omit<HomeworkDetailModalProps<Record>, 'homework' | 'onClose'> & {
  homework: Record;
  onAttachmentPress: (attachment: HomeworkAttachment) => void;
};

/** Shows what the card knew until the server has said more, and for good when it cannot be reached. */
export function HomeworkDetail<Record extends Homework>(props: HomeworkDetailProps<Record>) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const paddingBottom = useSheetClearance();
  const { id, class_id: classId } = props.homework;
  const load = useKeyedLoad(`${id} of ${classId}`, () => props.getDetail(props.homework));
  const homework = load.data ?? props.homework;
  const { status, type, attachments } = homework;

  return (
    <ScrollView contentContainerStyle={[styles.content, { paddingBottom }]}>
      <View style={styles.texts}>
        <HomeworkPills status={status} />
        <AppText look="heading" style={styles.title}>
          {homework.title || t('homework.detail.untitled')}
        </AppText>
        <AppText look="body">{homework.description || t('homework.detail.noDescription')}</AppText>
      </View>
      <FactGrid
        facts={[
          [t('homework.detail.subject'), homework.subject || t('homework.detail.unknownSubject')],
          [t('homework.detail.class'), homework.class || t('homework.detail.unknownClass')],
          [t('homework.detail.type'), type ? t(homeworkTypeKey(type)) : t('homework.detail.unknownType')],
          [t('homework.detail.classGrade', 'Grade'), homework.grade],
          [t('homework.detail.teacherName', 'Teacher'), homework.teacherName],
          ...(props.getFacts?.(homework) ?? []),
        ]}
      />
      {props.renderFigures?.(homework)}
      {attachments.length > 0 ? (
        <View style={styles.attachments}>
          <AppText look="heading">Attachments</AppText>
          {attachments.map((attachment, index) => (
            <AttachmentRow
              key={attachment.url || index}
              attachment={attachment}
              onPress={() => props.onAttachmentPress(attachment)}
            />
          ))}
        </View>
      ) : null}
      {props.renderActions(homework)}
    </ScrollView>
  );
}

const createStyles = styleFactory(() => ({
  content: { gap: Spacing.lg, padding: Spacing.md },
  texts: { gap: Spacing.sm },
  title: { fontSize: moderateScale(FontSize.xl) },
  attachments: { gap: Spacing.sm },
}));
