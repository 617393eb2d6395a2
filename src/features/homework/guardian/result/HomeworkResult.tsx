import UserRound from 'lucide-react-native/icons/user-round';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { dayKey } from '@/dates/calendar';
import { parseMoment } from '@/dates/moments';
import { slashDate } from '@/dates/writtenDates';
import { GuardianColors, inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { FactGrid } from '../../detail/FactGrid';
import type { GuardianHomeworkResultDetail } from '../guardianHomeworkService';
import { isCompleted } from './resultRules';
import { ScoreCard } from './ScoreCard';

const DONE = '#22C55E';
const NOT_DONE = '#F97316';

/** "05/03/2026"; a text that names no day stays as it is. */
function writeDay(text: string | undefined) {
  const moment = parseMoment(text);
  return moment ? slashDate(dayKey(moment)) : text;
}

export function HomeworkResult({ result }: { result: GuardianHomeworkResultDetail }) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { homework, student, submission, grade } = result;
  const { score, remark } = grade;
  const isDone = isCompleted(submission.status);
  const hasBeenCollected = submission.collect_status;

  const renderState = (label: string, isGood: boolean, text: string, hint?: string) => (
    <View style={styles.state} accessible>
      <AppText look="detail" style={styles.label}>
        {label}
      </AppText>
      <AppText look="label" style={{ color: inkOf(isGood ? DONE : NOT_DONE, colors) }}>
        {text}
      </AppText>
      {hint ? <AppText look="detail">{hint}</AppText> : null}
    </View>
  );

  return (
    <>
      <Card>
        <FactGrid
          inCapitals
          facts={[
            ['Homework ID', homework.homework_id || '-'],
            ['Type', homework.type || '-'],
            ['Start Date', writeDay(homework.start_date) || '-'],
            ['End Date', writeDay(homework.end_date) || '-'],
          ]}
        />
      </Card>
      <Card style={styles.student}>
        <View style={styles.person}>
          <View style={styles.icon}>
            <UserRound size={moderateScale(22)} color={inkOf(GuardianColors.headerBackground, colors)} />
          </View>
          <View style={styles.texts}>
            <AppText look="detail" style={styles.label}>
              Student
            </AppText>
            <AppText look="heading">{student.name}</AppText>
            {student.roll_number ? <AppText look="body">{`Roll: ${student.roll_number}`}</AppText> : null}
            <AppText look="body">{`Status: ${submission.status || 'pending'}`}</AppText>
          </View>
        </View>
        {isDone
          ? renderState('Homework Completion', true, 'Completed', 'Homework is done and submitted.')
          : renderState('Homework Completion', false, 'Not Completed', 'Homework has not been completed yet.')}
        {hasBeenCollected === undefined
          ? null
          : renderState('Collect Status', hasBeenCollected, hasBeenCollected ? 'collect' : 'uncollect')}
      </Card>
      {/* 0 is a score. Without one nobody has failed: the work is not marked yet. */}
      {score === undefined ? null : (
        <>
          <ScoreCard score={score} totalMarks={homework.total_marks ?? 0} />
          {remark ? (
            <Card style={styles.feedback}>
              <AppText look="heading">Teacher Feedback</AppText>
              <AppText look="body" style={styles.remark}>
                {remark}
              </AppText>
            </Card>
          ) : null}
        </>
      )}
    </>
  );
}

const createStyles = styleFactory((colors) => ({
  student: { gap: Spacing.md },
  person: { flexDirection: 'row', gap: 12 },
  icon: {
    width: moderateScale(44),
    height: moderateScale(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: `${GuardianColors.headerBackground}20`,
  },
  texts: { flex: 1, gap: 2 },
  label: { textTransform: 'uppercase' },
  state: { gap: 2, paddingTop: Spacing.md, borderTopWidth: 1, borderTopColor: colors.border },
  feedback: { gap: Spacing.sm },
  remark: { paddingLeft: 12, borderLeftWidth: 3, borderLeftColor: GuardianColors.headerBackground },
}));
