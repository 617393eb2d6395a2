import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { TextField } from '@/components/TextField';
import { type FieldRow, rowFieldProps } from '@/components/useFieldRows';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { MAX_MARKS, type Submission } from './phoneMarks';

type GradingCardProps = Submission &
  Omit<FieldRow, 'isLast'> & {
    onMarksChange: (id: RecordId, text: string) => void;
    onRemarksChange: (id: RecordId, text: string) => void;
  };

/** One student's marks and remark. Those of the school can only be read. */
export const GradingCard = memo(function GradingCard(props: GradingCardProps) {
  const { id, name, rollNumber, submittedAt = '', score, marks, remarks = '', place, onField } = props;
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <Card style={styles.card}>
      <View style={styles.texts}>
        <AppText look="label">{name}</AppText>
        <AppText look="detail">{`${t('homework.grading.rollNo')}: ${rollNumber}`}</AppText>
        <AppText look="detail">{`${t('homework.grading.submittedOn')}: ${submittedAt}`}</AppText>
      </View>
      {score === null ? (
        <>
          <TextField
            {...rowFieldProps({ ...props, isLast: false })}
            label={t('homework.grading.marks')}
            aria-label={`${name}: ${t('homework.grading.marks')}`}
            value={marks}
            onChangeText={(text) => props.onMarksChange(id, text)}
            keyboardType="numeric"
            maxLength={3}
            placeholder="0"
            end={<AppText look="body">{`/ ${MAX_MARKS}`}</AppText>}
          />
          <TextField
            ref={(field) => onField(place + 0.5, field)}
            label={t('homework.grading.remarks')}
            aria-label={`${name}: ${t('homework.grading.remarks')}`}
            value={remarks}
            onChangeText={(text) => props.onRemarksChange(id, text)}
            placeholder={t('homework.grading.remarksPlaceholder')}
            multiline
            numberOfLines={2}
          />
        </>
      ) : (
        <View style={styles.texts}>
          <AppText look="label">{`${t('homework.grading.marks')}: ${marks}`}</AppText>
          {remarks ? <AppText look="body">{`${t('homework.grading.remarks')}: ${remarks}`}</AppText> : null}
        </View>
      )}
    </Card>
  );
});

const createStyles = styleFactory(() => ({ card: { gap: Spacing.md }, texts: { gap: 2 } }));
