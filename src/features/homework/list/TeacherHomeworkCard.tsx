import Check from 'lucide-react-native/icons/check';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { asSpokenAction, SwipeToDelete } from '@/components/SwipeToDelete';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, moderateScale, useTheme } from '@/theme';
import type { HomeworkRecord } from '../homeworkTypes';
import { HomeworkCard } from './HomeworkCard';

type TeacherHomeworkCardProps = {
  homework: HomeworkRecord;
  onPress: (homework: HomeworkRecord) => void;
  /** Lets the user swipe the card away, as long as the homework has not begun. */
  onDelete?: (homework: HomeworkRecord) => void;
};

/** A homework with how much of it has come in, for teachers and administrators. */
export const TeacherHomeworkCard = memo(function TeacherHomeworkCard(props: TeacherHomeworkCardProps) {
  const { homework, onPress, onDelete } = props;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { submission_count: submitted = 0, total_students: total = 0, graded_count: graded = 0 } = homework;
  const remove = onDelete && homework.status === 'upcoming' ? () => onDelete(homework) : undefined;

  const card = (
    <HomeworkCard
      homework={homework}
      onPress={() => onPress(homework)}
      {...(remove && asSpokenAction(t('homework.detail.delete'), remove))}
      mark={
        homework.is_your_subject ? (
          <View style={styles.mark}>
            <Check size={moderateScale(14)} color={colors.success} />
            <AppText look="detail" style={{ color: inkOf(colors.success, colors) }}>
              Your subject included
            </AppText>
          </View>
        ) : null
      }
    >
      <AppText look="label">{`${submitted}/${total} ${t('homework.submitted')}`}</AppText>
      {graded > 0 ? <AppText look="detail">{`• ${graded} ${t('homework.graded')}`}</AppText> : null}
      {remove ? (
        <AppText look="detail" style={styles.hint}>
          {`← ${t('homework.detail.swipeToDelete')}`}
        </AppText>
      ) : null}
    </HomeworkCard>
  );
  return remove ? (
    <SwipeToDelete label={t('homework.detail.delete')} rowName={homework.title ?? ''} onDelete={remove}>
      {card}
    </SwipeToDelete>
  ) : (
    card
  );
});

const styles = StyleSheet.create({
  mark: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  hint: { marginLeft: 'auto' },
});
