import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SaveButton } from '@/components/SaveButton';
import { TextField } from '@/components/TextField';
import { useSending } from '@/core/http/useSending';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { Spacing } from '@/theme';
import { parsePercentInput, toDigits } from '../shared/gradeScale';
import { PercentageForm } from '../shared/PercentageForm';
import { averageOf, type CardTexts, REPORT_CARD_SUBJECTS, type StudentCard, toScores, toTexts } from './studentCards';

type StudentCardFormProps = { color: string; card?: StudentCard; onSave: (card: StudentCard) => Promise<void> };

export function StudentCardForm({ color, card, onSave }: StudentCardFormProps) {
  const { t } = useAppTranslation();
  const { isLoading, send } = useSending();
  const [texts, setTexts] = useState<CardTexts>(() => (card ? toTexts(card) : {}));
  const [comment, setComment] = useState(card?.comment ?? '');
  const change = useCallback(
    (id: RecordId, text: string) => setTexts((last) => ({ ...last, [id]: toDigits(text) })),
    [],
  );
  const scores = toScores(texts);

  const save = () => {
    if (scores.length === 0) return showAlert(t('common.error'), t('studentReportCard.enterAtLeastOne'));
    const attendancePercentage = parsePercentInput(texts.attendance ?? '') ?? undefined;
    void send(() => onSave({ scores, attendancePercentage, comment: comment.trim() || undefined }));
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
        onChange={change}
        footer={
          <View style={styles.comment}>
            <TextField
              label={t('studentReportCard.commentLabel')}
              multiline
              placeholder={t('studentReportCard.commentPlaceholder')}
              value={comment}
              onChangeText={setComment}
            />
          </View>
        }
      />
      <SaveButton label={t('studentReportCard.save')} color={color} loading={isLoading} onPress={save} />
    </>
  );
}

const styles = StyleSheet.create({ comment: { padding: Spacing.md } });
