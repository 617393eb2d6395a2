import { useCallback } from 'react';
import { View } from 'react-native';
import { useSheetClearance } from '@/components/BottomSheet';
import { LoadedList } from '@/components/LoadedList';
import { PillTabs } from '@/components/PillTabs';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { styleFactory, useTheme } from '@/theme';
import { ExamCard } from './ExamCard';
import { ExamDetailModal } from './ExamDetailModal';
import { GUARDIAN_TABS } from './guardianExamRules';
import type { GuardianExam } from './guardianExamTypes';
import { useNewExamsScreen } from './useNewExamsScreen';

/** The exams of the chosen child. */
export function NewExamsScreen() {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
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
    <View style={styles.screen}>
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
    </View>
  );
}

const createStyles = styleFactory((colors) => ({ screen: { flex: 1, backgroundColor: colors.background } }));
