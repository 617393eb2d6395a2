import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import { useCallback } from 'react';
import { useSheetClearance } from '@/components/BottomSheet';
import { LoadedList } from '@/components/LoadedList';
import { RaisedTabs } from '@/components/RaisedTabs';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { moderateScale, TeacherColors, useTheme } from '@/theme';
import { examStatusColor, examWord } from '../examRules';
import { EXAM_STATUSES, type ExamSummary } from '../examTypes';
import type { ExamsParams } from '../routes';
import { ExamCard } from './ExamCard';
import { ExamDetailModal } from './ExamDetailModal';
import { EXAM_PORTALS } from './examPortals';
import { type ExamsScreenState, useExamsScreen } from './useExamsScreen';
import { useRequestedExam } from './useRequestedExam';

const keyOf = ({ id, class_id: classId }: ExamSummary, index: number) => `${id}-${classId || `at ${index}`}`;

export function ExamsTestsScreen(props: ScreenProps<ExamsParams, 'ExamsTests'>) {
  const exams = useExamsScreen(EXAM_PORTALS.teacher, props.route.params?.initialTab);
  useRequestedExam(exams, props);
  return <Exams {...exams} />;
}

export const AdminExamsScreen = () => <Exams {...useExamsScreen(EXAM_PORTALS.admin)} />;

function Exams({ portal, load, activeFilter, setActiveFilter, selectedExam, openExam, closeExam }: ExamsScreenState) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const paddingBottom = useSheetClearance();
  const renderExam = useCallback(
    ({ item }: { item: ExamSummary }) => <ExamCard exam={item} onPress={openExam} />,
    [openExam],
  );
  return (
    <Screen>
      <ScreenHeader title={t('academic.exam')} backgroundColor={TeacherColors.headerBackground} />
      {load.data ? (
        <RaisedTabs
          tabs={EXAM_STATUSES.map((id) => ({ id, label: examWord(id, t), color: examStatusColor(id) }))}
          activeTab={activeFilter}
          onTabPress={setActiveFilter}
        />
      ) : null}
      <LoadedList
        key={activeFilter}
        load={load}
        data={load.data?.filter(({ status }) => status === activeFilter) ?? []}
        keyExtractor={keyOf}
        renderItem={renderExam}
        contentContainerStyle={{ paddingBottom }}
        emptyText={t('exams.noUpcomingExams')}
        emptyIcon={<ClipboardList size={moderateScale(48)} color={colors.textTertiary} />}
        failedText={t('exams.loadFailed')}
        color={TeacherColors.headerBackground}
      />
      <ExamDetailModal portal={portal} exam={selectedExam} onClose={closeExam} />
    </Screen>
  );
}
