import { useCallback } from 'react';
import { useSheetClearance } from '@/components/BottomSheet';
import { LoadedList } from '@/components/LoadedList';
import { PillTabs } from '@/components/PillTabs';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { ExamCard } from './ExamCard';
import { ExamDetailModal } from './ExamDetailModal';
import { GUARDIAN_TABS } from './guardianExamRules';
import type { GuardianExam } from './guardianExamTypes';
import { useNewExamsScreen } from './useNewExamsScreen';

/** The exams of the chosen child. */
export function NewExamsScreen() {
  const { t } = useAppTranslation();
  const paddingBottom = useSheetClearance();
  const { load, activeTab, setActiveTab, opened, openExam, closeExam } = useNewExamsScreen();
  const emptyTexts = {
    upcoming: t('exams.noUpcomingExams'),
    completed: t('exams.noCompletedExams'),
    results: 'No results found',
  };
  const renderExam = useCallback(
    ({ item }: { item: GuardianExam }) => <ExamCard exam={item} onPress={openExam} />,
    [openExam],
  );
  return (
    <Screen>
      <ScreenHeader title={t('exams.title')} subtitle={load.child?.name} />
      <PillTabs
        tabs={GUARDIAN_TABS.map((id) => ({ id, label: t(`exams.${id}`) }))}
        activeTab={activeTab}
        onTabPress={setActiveTab}
      />
      <LoadedList
        key={activeTab}
        load={load}
        data={load.data ?? []}
        renderItem={renderExam}
        contentContainerStyle={{ paddingBottom }}
        emptyText={emptyTexts[activeTab]}
        loadingText={t('exams.loading')}
        failedText={t('exams.loadFailed')}
      />
      <ExamDetailModal opened={opened} onClose={closeExam} />
    </Screen>
  );
}
