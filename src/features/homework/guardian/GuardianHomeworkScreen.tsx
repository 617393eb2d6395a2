import { useCallback } from 'react';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { GuardianColors } from '@/theme';
import type { GuardianHomeworkRecord } from '../homeworkTypes';
import { EMPTY_TEXTS } from '../list/emptyTexts';
import { HomeworkList } from '../list/HomeworkList';
import type { HomeworkParams } from '../routes';
import { GuardianHomeworkCard } from './GuardianHomeworkCard';
import { GuardianHomeworkSheet } from './GuardianHomeworkSheet';
import { useGuardianHomeworkScreen } from './useGuardianHomeworkScreen';

/** What the chosen child has to do, and how it was marked. */
export function GuardianHomeworkScreen(props: ScreenProps<HomeworkParams, 'GuardianHomework'>) {
  const { t } = useAppTranslation();
  const { load, activeTab, setActiveTab, opened, openHomework, closeHomework } = useGuardianHomeworkScreen(props);
  const renderCard = useCallback(
    ({ item }: { item: GuardianHomeworkRecord }) => <GuardianHomeworkCard homework={item} onPress={openHomework} />,
    [openHomework],
  );
  return (
    <Screen>
      <ScreenHeader title={t('homework.title')} subtitle={load.child?.name} />
      <HomeworkList
        load={load}
        activeTab={activeTab}
        onTabPress={setActiveTab}
        renderItem={renderCard}
        emptyTextKeys={EMPTY_TEXTS}
        failedText={t('homework.loadError')}
        refreshColor={GuardianColors.headerBackground}
      />
      <GuardianHomeworkSheet homework={opened} onClose={closeHomework} />
    </Screen>
  );
}
