import { useRef } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BottomSheet } from '@/components/BottomSheet';
import { FormBody } from '@/components/FormBody';
import { LoadingView } from '@/components/LoadingView';
import { SaveButton } from '@/components/SaveButton';
import { SheetHeader } from '@/components/SheetHeader';
import { useFieldInSight } from '@/components/useFieldInSight';
import type { FormSheetProps } from '@/components/useFormSheet';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import { schoolNow } from '@/dates/schoolClock';
import type { TeacherSubject } from '@/features/exams/subjects/subjectService';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { closingKeyboardOnDrag } from '@/platform/keyboard';
import { Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import { HomeworkForm } from '../create/HomeworkForm';
import { EMPTY_DRAFT, type FormDraft } from '../create/homeworkDraft';
import { useCreateHomework } from '../create/useCreateHomework';
import { useHomeworkForm } from '../create/useHomeworkForm';

const WHOLE_DAYS: FormDraft = { ...EMPTY_DRAFT, start_time: '00:00', end_time: '23:59' };

const classesIn = (subjects: TeacherSubject[]) =>
  subjects
    .flatMap(({ classes }) => classes)
    .filter(({ id }, index, all) => all.findIndex((one) => isSameId(one.id, id)) === index)
    .map(({ id, grade, name: section }) => ({ id, grade, section }));

type CreateHomeworkSheetProps = FormSheetProps & { subjects: KeyedLoad<TeacherSubject[] | null> };

/** Asks for less than the page that creates homework: it lasts whole days, from tomorrow on. */
export function CreateHomeworkSheet(props: CreateHomeworkSheetProps) {
  const { visible, draftKey, isSending, subjects, onClose, onCancel } = props;
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { top } = useSafeAreaInsets();
  const scrollRef = useRef<ScrollView>(null);
  const placeText = useFieldInSight(scrollRef);
  const classes = subjects.data ? classesIn(subjects.data) : undefined;
  const form = useHomeworkForm(draftKey, WHOLE_DAYS, { subjects: subjects.data, classes });
  const { submit } = useCreateHomework(form, onClose);
  const tomorrow = schoolNow();
  tomorrow.setDate(tomorrow.getDate() + 1);
  return (
    <BottomSheet
      isForm
      visible={visible}
      top={top + Spacing.md}
      header={<SheetHeader title={t('homework.form.createTitle')} onClose={onCancel} />}
      onClose={onClose}
    >
      {subjects.status === 'loading' && !subjects.hasFailed ? (
        <LoadingView color={TeacherColors.headerBackground} text={t('common.loading')} />
      ) : (
        <>
          <ScrollView ref={scrollRef} keyboardShouldPersistTaps="handled" {...closingKeyboardOnDrag}>
            <FormBody isSending={isSending} style={styles.fields}>
              <HomeworkForm
                form={form}
                subjects={subjects}
                classes={{ ...subjects, data: classes }}
                firstDay={tomorrow}
                placeText={placeText}
              />
            </FormBody>
          </ScrollView>
          <SaveButton
            label={t('homework.form.create')}
            color={TeacherColors.headerBackground}
            loading={isSending || form.arePicturesComing}
            onPress={submit}
          />
        </>
      )}
    </BottomSheet>
  );
}

const createStyles = styleFactory(() => ({ fields: { gap: Spacing.md, padding: Spacing.md } }));
