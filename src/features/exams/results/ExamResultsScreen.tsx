import CalendarDays from 'lucide-react-native/icons/calendar-days';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import Clock from 'lucide-react-native/icons/clock';
import GraduationCap from 'lucide-react-native/icons/graduation-cap';
import Users from 'lucide-react-native/icons/users';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useSheetClearance } from '@/components/BottomSheet';
import { CountsCard } from '@/components/CountsCard';
import { HeaderSummary } from '@/components/HeaderSummary';
import { IconLine } from '@/components/IconLine';
import { LoadedList } from '@/components/LoadedList';
import type { MarkKind } from '@/components/markKind';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import { examService } from '../examService';
import type { ExamResultsReport, StudentResult } from '../examTypes';
import { LoadedScreen } from '../LoadedScreen';
import type { ExamsParams } from '../routes';
import { writeResultDate } from './resultRules';
import { StudentResultHeading, StudentResultRow } from './StudentResultRow';

const COUNTS: MarkKind<'total' | 'pass' | 'fail'>[] = [
  { name: 'total', labelKey: 'screens.total', color: 'info', Icon: Users },
  { name: 'pass', labelKey: 'screens.pass', color: 'success', Icon: CircleCheck },
  { name: 'fail', labelKey: 'screens.fail', color: 'error', Icon: CircleX },
];

/** How each student did in an exam. */
export function ExamResultsScreen({ route }: ScreenProps<ExamsParams, 'ExamResults'>) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const paddingBottom = useSheetClearance();
  const { examId = '', classId, subjectId } = route.params ?? {};
  const load = useKeyedLoad(examId ? JSON.stringify([examId, classId, subjectId]) : null, () =>
    examService.getDetailedResults({ examId, classId, subjectId }),
  );
  const [expandedId, setExpandedId] = useState<RecordId>();
  const toggle = useCallback((id: RecordId) => setExpandedId((last) => (last === id ? undefined : id)), []);

  const renderStudent = ({ item }: { item: StudentResult }) => (
    <StudentResultRow student={item} isExpanded={item.id === expandedId} onPress={toggle} />
  );
  return (
    <LoadedScreen
      title={t('screens.examResults')}
      load={load}
      failedText="Failed to load results"
      missingText={examId ? 'No data available' : 'Missing exam information'}
      renderPanel={({ exam }) => <ReportPanel exam={exam} />}
    >
      {({ statistics, students }) => (
        <LoadedList
          load={load}
          data={students}
          renderItem={renderStudent}
          ItemSeparatorComponent={null}
          ListHeaderComponent={
            <>
              <CountsCard
                marks={COUNTS}
                counts={{
                  total: statistics.total_students ?? '-',
                  pass: statistics.pass_count ?? '-',
                  fail: statistics.fail_count ?? '-',
                }}
              />
              <AppText role="heading" look="heading" style={styles.heading}>
                Student Results
              </AppText>
              <StudentResultHeading />
            </>
          }
          ListHeaderComponentStyle={styles.top}
          contentContainerStyle={[styles.content, { paddingBottom }]}
          color={TeacherColors.headerBackground}
        />
      )}
    </LoadedScreen>
  );
}

function ReportPanel({ exam }: { exam: ExamResultsReport['exam'] }) {
  const styles = createStyles(useTheme().colors);
  return (
    <HeaderSummary
      Icon={GraduationCap}
      color={TeacherColors.headerBackground}
      title={[exam.grade, exam.title].filter(Boolean).join(' - ')}
      detail={`Max marks: ${exam.max_marks ?? '-'}`}
    >
      <View style={styles.whens}>
        <IconLine Icon={CalendarDays} text={writeResultDate(exam.date)} color="#FFFFFF" />
        <IconLine Icon={Clock} text={exam.time || '-'} color="#FFFFFF" />
      </View>
    </HeaderSummary>
  );
}

const createStyles = styleFactory(() => ({
  content: { paddingHorizontal: 0 },
  top: { marginBottom: 0, gap: Spacing.md, paddingHorizontal: Spacing.md },
  heading: { textAlign: 'center' },
  whens: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Spacing.lg, rowGap: 4 },
}));
