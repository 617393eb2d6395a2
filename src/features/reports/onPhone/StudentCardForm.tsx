import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { SaveButton } from '@/components/SaveButton';
import { TextField } from '@/components/TextField';
import type { RecordId } from '@/core/session/types';
import { useDraft } from '@/core/session/useDraft';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { Spacing } from '@/theme';
import { parsePercentInput, toDigits } from '../shared/gradeScale';
import { PercentageForm } from '../shared/PercentageForm';
import { averageOf, type CardTexts, REPORT_CARD_SUBJECTS, type StudentCard, toScores, toTexts } from './studentCards';

type StudentCardFormProps = {
  color: string;
  /** What the form opens with; blank without it. */
  card?: StudentCard;
  draftKey: string;
  isSaving: boolean;
  onSave: (card: StudentCard) => void;
};

export function StudentCardForm({ color, card, draftKey, isSaving, onSave }: StudentCardFormProps) {
  const { t } = useAppTranslation();
  const [texts, changeTexts] = useDraft<CardTexts>(draftKey, card ? toTexts(card) : {});
  const changeMark = useCallback(
    (id: RecordId, text: string) => changeTexts((last) => ({ ...last, [id]: toDigits(text) })),
    [changeTexts],
  );
  const scores = toScores(texts);

  const save = () => {
    if (scores.length === 0) return showAlert(t('common.error'), t('studentReportCard.enterAtLeastOne'));
    const attendancePercentage = parsePercentInput(texts.attendance ?? '') ?? undefined;
    onSave({ scores, attendancePercentage, comment: texts.comment?.trim() || undefined });
  };
  const items = [
    ...REPORT_CARD_SUBJECTS.map((id) => ({
      id,
      label: t(`studentReportCard.subjects.${id}`),
      text: texts[id] ?? '',
    })),
    {
      id: 'average',
      label: t('studentReportCard.average'),
      text: averageOf(scores.map(({ percentage }) => percentage)),
      isFixed: true,
    },
    { id: 'attendance', label: t('studentReportCard.attendance'), text: texts.attendance ?? '' },
  ];
  return (
    <>
      <PercentageForm
        color={color}
        placeholder="–"
        grades="coloured"
        columnTitle="%"
        sections={[{ title: t('studentReportCard.enterMarks'), items }]}
        onChange={changeMark}
        footer={
          <View style={styles.comment}>
            <TextField
              label={t('studentReportCard.commentLabel')}
              multiline
              placeholder={t('studentReportCard.commentPlaceholder')}
              value={texts.comment ?? ''}
              onChangeText={(comment) => changeTexts((last) => ({ ...last, comment }))}
            />
          </View>
        }
      />
      <SaveButton label={t('studentReportCard.save')} color={color} loading={isSaving} onPress={save} />
    </>
  );
}

const styles = StyleSheet.create({ comment: { padding: Spacing.md } });
