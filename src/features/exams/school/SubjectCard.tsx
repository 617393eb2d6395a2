import ArrowRight from 'lucide-react-native/icons/arrow-right';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import MessageSquareMore from 'lucide-react-native/icons/message-square-more';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { StatusPill } from '@/components/StatusPill';
import { Touchable } from '@/components/Touchable';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, inkOf, moderateScale, styleFactory, useTheme } from '@/theme';
import { examStatusColor, writeTimes } from '../examRules';
import type { ExamSubject } from '../examTypes';
import { SubjectFacts } from '../SubjectFacts';
import { SubjectTop } from '../SubjectTop';
import { OwnSubjectPill } from './OwnSubjectPill';

const AMBER = examStatusColor('upcoming');
const GREEN = examStatusColor('results');

type SubjectCardProps = {
  subject: ExamSubject;
  /** Only then are there marks to enter. */
  isExamCompleted: boolean;
  /** The teacher has typed marks that the school has not got. */
  isNotSent: boolean;
  /** Missing for those who only look on. */
  onEnterGrades?: (subject: ExamSubject) => void;
};

export function SubjectCard({ subject, isExamCompleted, isNotSent, onEnterGrades }: SubjectCardProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { marks, pass_percentage: passRate, is_your_subject: isOwn } = subject;
  const isGraded = !isNotSent && isExamCompleted && subject.grading_status === 'graded';
  const status = isNotSent ? 'common.notSent' : isGraded ? 'screens.graded' : 'leave.pending';
  const isHighlighted = isExamCompleted && isOwn;
  const color = isGraded ? GREEN : AMBER;
  return (
    <Card style={[styles.card, isHighlighted && styles.highlighted]}>
      <SubjectTop
        Icon={isGraded ? CircleCheck : MessageSquareMore}
        color={color}
        name={subject.name}
        end={<StatusPill label={t(status)} color={color} />}
      >
        {marks !== undefined ? (
          <AppText look="detail">
            {`${marks.toFixed(2)} ${t('screens.marks')}`}
            {isGraded && passRate !== undefined ? (
              <AppText style={{ color: inkOf(GREEN, colors) }}>{` • ${t('screens.passRate')}: ${passRate}%`}</AppText>
            ) : null}
          </AppText>
        ) : null}
        {isOwn ? <OwnSubjectPill /> : null}
      </SubjectTop>
      <SubjectFacts
        date={subject.date}
        times={writeTimes(subject.start_time, subject.end_time)}
        room={subject.room}
        examiner={subject.examiner}
      />
      {isHighlighted && onEnterGrades ? (
        <View style={styles.linkRow}>
          <Touchable
            aria-label={`${t('screens.enterGrades')}: ${subject.name}`}
            onPress={() => onEnterGrades(subject)}
            style={styles.link}
          >
            <AppText style={styles.linkText}>{t('screens.enterGrades')}</AppText>
            <ArrowRight size={moderateScale(16)} color={inkOf(AMBER, colors)} />
          </Touchable>
        </View>
      ) : null}
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { gap: moderateScale(10) },
  highlighted: { paddingBottom: 0, borderColor: AMBER, backgroundColor: colors.warningBg },
  linkRow: { alignItems: 'flex-end', borderTopWidth: 1, borderTopColor: AMBER },
  link: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44, paddingLeft: 12 },
  linkText: { color: inkOf(AMBER, colors), fontFamily: FontFamily.bold, fontSize: moderateScale(14) },
}));
