import { memo } from 'react';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, useTheme } from '@/theme';
import type { GuardianHomeworkRecord } from '../homeworkTypes';
import { HomeworkCard } from '../list/HomeworkCard';

type GuardianHomeworkCardProps = {
  homework: GuardianHomeworkRecord;
  onPress: (homework: GuardianHomeworkRecord) => void;
};

/** A child's homework, with whether it was handed in and how long there still is. */
export const GuardianHomeworkCard = memo(function GuardianHomeworkCard(props: GuardianHomeworkCardProps) {
  const { homework, onPress } = props;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { submission, is_overdue: isOverdue, days_remaining: daysLeft = 0 } = homework;
  return (
    <HomeworkCard homework={homework} onPress={() => onPress(homework)}>
      <AppText look="label" style={submission && { color: inkOf(colors.success, colors) }}>
        {submission ? t('homework.submitted') : t('homework.not_submitted', 'Not submitted')}
      </AppText>
      {isOverdue ? (
        <>
          <AppText look="detail">•</AppText>
          <AppText look="label" style={{ color: colors.error }}>
            {t('homework.overdue')}
          </AppText>
        </>
      ) : null}
      {daysLeft > 0 ? (
        <>
          <AppText look="detail">•</AppText>
          <AppText look="detail">{`${daysLeft} ${t('homework.days_remaining', 'days remaining')}`}</AppText>
        </>
      ) : null}
    </HomeworkCard>
  );
});
