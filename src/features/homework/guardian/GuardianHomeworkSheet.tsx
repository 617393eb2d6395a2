import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { HomeworkDetailModal } from '../detail/HomeworkDetailModal';
import type { GuardianHomeworkRecord } from '../homeworkTypes';
import { guardianHomeworkService } from './guardianHomeworkService';

const getDetail = (homework: GuardianHomeworkRecord) => guardianHomeworkService.getHomeworkById(homework);

type GuardianHomeworkSheetProps = { homework?: GuardianHomeworkRecord; onClose: () => void };

/** A child's homework, from which its guardian goes on to hand it in or to see how it was marked. */
export function GuardianHomeworkSheet({ homework, onClose }: GuardianHomeworkSheetProps) {
  const styles = createStyles(useTheme().colors);
  const navigation = useNavigation();

  const renderActions = (shown: GuardianHomeworkRecord) => {
    const ids = { homeworkId: shown.id, studentId: shown.student_id };
    if (shown.status === 'results') {
      const openResult = () => {
        onClose();
        navigation.navigate('GuardianHomeworkResult', ids);
      };
      return <Button label="View Results" onPress={openResult} />;
    }
    if (shown.status !== 'ongoing') return null;

    const { submission, hasSubmission, days_remaining: daysLeft = 0 } = shown;
    const openSubmission = () => {
      onClose();
      navigation.navigate('SubmitHomework', { ...ids, homework: shown });
    };
    return (
      <View style={styles.column}>
        {shown.online_answer && shown.can_submit !== false ? (
          <Button
            label={submission || hasSubmission ? 'Resubmit Homework' : 'Submit Homework'}
            onPress={openSubmission}
          />
        ) : null}
        {shown.is_overdue ? (
          <AppText look="label" style={styles.overdue}>
            ⚠️ This homework is overdue
          </AppText>
        ) : null}
        {daysLeft > 0 ? (
          <AppText look="body" style={styles.notice}>
            {`📅 ${daysLeft} ${Number(daysLeft) === 1 ? 'day' : 'days'} remaining`}
          </AppText>
        ) : null}
      </View>
    );
  };

  return (
    <HomeworkDetailModal homework={homework} onClose={onClose} getDetail={getDetail} renderActions={renderActions} />
  );
}

const createStyles = styleFactory((colors) => ({
  column: { gap: 12 },
  notice: { textAlign: 'center' },
  overdue: {
    padding: Spacing.sm,
    borderRadius: Radius.md,
    backgroundColor: colors.errorBg,
    color: colors.error,
    textAlign: 'center',
  },
}));
