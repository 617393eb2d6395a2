import Check from 'lucide-react-native/icons/check';
import { useEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { SaveButton } from '@/components/SaveButton';
import { TextField } from '@/components/TextField';
import { Touchable } from '@/components/Touchable';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { useDraft } from '@/core/session/useDraft';
import { todayKey } from '@/dates/calendar';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { useKeyboardHeight } from '@/platform/keyboard';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import type { SubjectLesson } from '../academicReportTypes';
import type { LessonDraft } from './lessonRules';
import type { MonthlyFormProps } from './MonthlyReportPage';
import { LessonTexts } from './TaughtLessons';

const BLANK: LessonDraft = { completedDate: '', totalLessons: 0, completedLessonIds: [], comment: '' };

export type LessonPlan = { lessons: SubjectLesson[]; total: number };

/** The teacher ticks what was taught and adds a word. */
export function LessonForm(props: MonthlyFormProps<LessonPlan, LessonDraft>) {
  const { color, catalogue, draftKey, editedDraft = BLANK, isSaving, onSave } = props;
  const [draft, changeDraft] = useDraft(draftKey, editedDraft);
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { lessons, total } = catalogue;
  const scroll = useRef<ScrollView>(null);
  const keyboardHeight = useKeyboardHeight();
  // The comment is the last of the form and its only text.
  useEffect(() => {
    if (keyboardHeight > 0) scroll.current?.scrollToEnd();
  }, [keyboardHeight]);
  const isTicked = (id: RecordId) => draft.completedLessonIds.some((one) => isSameId(one, id));

  const toggle = (id: RecordId) =>
    changeDraft((last) => {
      const others = last.completedLessonIds.filter((one) => !isSameId(one, id));
      const wasTicked = others.length < last.completedLessonIds.length;
      return { ...last, completedLessonIds: wasTicked ? others : [...others, id] };
    });
  const save = () => {
    const completedLessonIds = lessons.map(({ lesson_id }) => lesson_id).filter(isTicked);
    if (completedLessonIds.length === 0) {
      return showAlert(t('common.error'), t('academicReport.selectAtLeastOneLesson'));
    }
    onSave({ completedDate: todayKey(), totalLessons: total, completedLessonIds, comment: draft.comment.trim() });
  };
  return (
    <>
      <ScrollView ref={scroll} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <AppText role="heading" look="label">
          {t('academicReport.lessonsCompleted')}
        </AppText>
        <Card style={styles.card}>
          {lessons.map((lesson, index) => {
            const isDone = isTicked(lesson.lesson_id);
            return (
              <Touchable
                key={lesson.lesson_id}
                role="checkbox"
                aria-checked={isDone}
                onPress={() => toggle(lesson.lesson_id)}
                style={[styles.row, index > 0 && styles.line]}
              >
                <LessonTexts lesson={lesson} />
                <View style={[styles.box, isDone && { borderColor: color, backgroundColor: color }]}>
                  {isDone ? <Check size={moderateScale(16)} color={colors.white} /> : null}
                </View>
              </Touchable>
            );
          })}
        </Card>
        <TextField
          label={t('academicReport.commentLabel')}
          multiline
          placeholder={t('academicReport.commentPlaceholder')}
          value={draft.comment}
          onChangeText={(comment) => changeDraft((last) => ({ ...last, comment }))}
        />
      </ScrollView>
      <SaveButton label={t('academicReport.saveLessonReport')} color={color} loading={isSaving} onPress={save} />
    </>
  );
}

const createStyles = styleFactory((colors) => ({
  content: { gap: 12, padding: Spacing.md, paddingTop: Spacing.sm },
  card: { paddingVertical: 0, overflow: 'hidden' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: moderateScale(56),
    paddingVertical: Spacing.sm,
  },
  line: { borderTopWidth: 1, borderTopColor: colors.divider },
  box: {
    width: moderateScale(24),
    height: moderateScale(24),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: Radius.xs,
    borderColor: colors.borderDark,
  },
}));
