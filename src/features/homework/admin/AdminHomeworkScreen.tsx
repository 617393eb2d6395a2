import { useCallback, useState } from 'react';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { TeacherColors } from '@/theme';
import type { HomeworkRecord } from '../homeworkTypes';
import { PORTAL_EMPTY_TEXTS } from '../list/emptyTexts';
import { HomeworkList } from '../list/HomeworkList';
import { TeacherHomeworkCard } from '../list/TeacherHomeworkCard';
import { useHomeworkTab } from '../list/useHomeworkTab';
import { AdminHomeworkDetailModal } from './AdminHomeworkDetailModal';
import { adminHomeworkService } from './adminHomeworkService';

/** All homework of the school, to look at. */
export function AdminHomeworkScreen() {
  const { t } = useAppTranslation();
  const load = useKeyedLoad('homework', adminHomeworkService.getHomework, { givesOnlyNewest: true });
  const { activeTab, setActiveTab } = useHomeworkTab();
  const [opened, setOpened] = useState<HomeworkRecord>();
  const renderCard = useCallback(
    ({ item }: { item: HomeworkRecord }) => <TeacherHomeworkCard homework={item} onPress={setOpened} />,
    [],
  );
  return (
    <Screen>
      <ScreenHeader title={t('academic.homework')} backgroundColor={TeacherColors.headerBackground} />
      <HomeworkList
        load={load}
        activeTab={activeTab}
        onTabPress={setActiveTab}
        renderItem={renderCard}
        emptyTextKeys={PORTAL_EMPTY_TEXTS}
        failedText="Failed to load homework"
        canRetry={false}
        color={TeacherColors.headerBackground}
      />
      <AdminHomeworkDetailModal homework={opened} onClose={() => setOpened(undefined)} />
    </Screen>
  );
}
