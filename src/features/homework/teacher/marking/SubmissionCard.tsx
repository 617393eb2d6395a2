import Check from 'lucide-react-native/icons/check';
import Clock from 'lucide-react-native/icons/clock';
import X from 'lucide-react-native/icons/x';
import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { MAX_MARKS, type Submission } from './phoneMarks';

const LOOKS = {
  submitted: { labelKey: 'homework.submissions.status.submitted', color: '#10B981', Icon: Check },
  pending: { labelKey: 'homework.submissions.status.pending', color: '#F59E0B', Icon: Clock },
  overdue: { labelKey: 'homework.submissions.status.overdue', color: '#EF4444', Icon: X },
};

type SubmissionCardProps = Submission & {
  isOverdue: boolean;
  /** The marks or the remark are kept here, and the school has none. */
  isOnPhone: boolean;
  onPress: () => void;
};

/** What has come in of one student's homework. */
export const SubmissionCard = memo(function SubmissionCard(props: SubmissionCardProps) {
  const { name, rollNumber, status, submittedAt, marks, remarks, isOverdue, isOnPhone, onPress } = props;
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { labelKey, ...look } = LOOKS[status !== 'pending' ? 'submitted' : isOverdue ? 'overdue' : 'pending'];
  // Nobody says what the full marks of the school are.
  const grade = marks && isOnPhone ? `${marks}/${MAX_MARKS}` : marks;
  return (
    <Card onPress={onPress} style={styles.card}>
      <View style={styles.top}>
        <View style={styles.texts}>
          <AppText look="label">{name}</AppText>
          <AppText look="detail">{`${t('homework.submissions.rollNo')}: ${rollNumber}`}</AppText>
        </View>
        <StatusPill label={t(labelKey)} {...look} />
      </View>
      {submittedAt || grade || remarks ? (
        <View style={[styles.texts, styles.details]}>
          {submittedAt ? (
            <AppText look="detail">{`${t('homework.submissions.submittedOn')}: ${submittedAt}`}</AppText>
          ) : null}
          {grade ? <AppText look="label">{`${t('homework.submissions.grade')}: ${grade}`}</AppText> : null}
          {remarks ? (
            <AppText look="body" style={styles.remarks}>{`${t('homework.submissions.remarks')}: ${remarks}`}</AppText>
          ) : null}
          {isOnPhone ? <AppText look="detail">{t('academicReport.savedOnPhone')}</AppText> : null}
        </View>
      ) : null}
    </Card>
  );
});

const createStyles = styleFactory((colors) => ({
  card: { gap: 12 },
  top: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  texts: { flex: 1, gap: 2 },
  details: { paddingTop: 12, borderTopWidth: 1, borderTopColor: colors.border },
  remarks: { fontStyle: 'italic' },
}));
