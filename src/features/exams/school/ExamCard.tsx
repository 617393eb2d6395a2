import CalendarDays from 'lucide-react-native/icons/calendar-days';
import Check from 'lucide-react-native/icons/check';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import NotebookPen from 'lucide-react-native/icons/notebook-pen';
import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { examStatusColor, examWord, writeExamDays } from '../examRules';
import type { ExamSummary } from '../examTypes';
import { IconLine } from '../IconLine';
import { ExamStatusPill } from './ExamStatusPill';

type ExamCardProps = { exam: ExamSummary; onPress: (exam: ExamSummary) => void };

/** An exam of one class. */
export const ExamCard = memo(function ExamCard({ exam, onPress }: ExamCardProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { title, class: className, subject_count: count, status, type } = exam;
  const days = writeExamDays(exam);
  return (
    <Card onPress={() => onPress(exam)} style={styles.card}>
      <View style={styles.top}>
        <View style={styles.icon}>
          <NotebookPen size={moderateScale(20)} color={examStatusColor('upcoming')} />
        </View>
        <View style={styles.texts}>
          <AppText look="heading">{title}</AppText>
          <AppText look="detail">
            {[className, count !== undefined && `${count} ${t('academic.subjects')}`].filter(Boolean).join(' • ')}
          </AppText>
        </View>
        <ExamStatusPill status={status} />
      </View>
      {days ? <IconLine Icon={CalendarDays} text={days} /> : null}
      <View style={styles.bottom}>
        {type ? <IconLine Icon={ClipboardList} text={examWord(type, t)} /> : null}
        {exam.is_your_subject ? (
          <View style={styles.mark}>
            <Check size={moderateScale(14)} color={colors.success} />
            <AppText look="detail" style={{ color: inkOf(colors.success, colors) }}>
              {t('screens.yourSubjectIncluded')}
            </AppText>
          </View>
        ) : null}
      </View>
    </Card>
  );
});

const createStyles = styleFactory((colors) => ({
  card: { gap: moderateScale(8) },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 4 },
  icon: {
    width: moderateScale(44),
    height: moderateScale(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: colors.warningBg,
  },
  texts: { flex: 1, gap: 2 },
  bottom: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Spacing.md, rowGap: 6 },
  mark: { flexDirection: 'row', alignItems: 'center', gap: 4, marginLeft: 'auto' },
}));
