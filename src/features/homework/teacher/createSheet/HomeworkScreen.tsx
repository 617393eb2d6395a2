import Plus from 'lucide-react-native/icons/plus';
import { useCallback } from 'react';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { TeacherColors } from '@/theme';
import type { HomeworkRecord } from '../../homeworkTypes';
import { EMPTY_TEXTS } from '../../list/emptyTexts';
import { HomeworkList } from '../../list/HomeworkList';
import { TeacherHomeworkCard } from '../../list/TeacherHomeworkCard';
import type { TeacherHomeworkProps } from '../TeacherHomeworkScreen';
import { TeacherHomeworkSheet } from '../TeacherHomeworkSheet';
import { CreateHomeworkSheet } from './CreateHomeworkSheet';
import { useHomeworkScreen } from './useHomeworkScreen';

/** All that the teacher has set, with a short form over it for more. Teachers' menu opens `TeacherHomeworkScreen` instead. */
export function HomeworkScreen(props: TeacherHomeworkProps) {
  const { t } = useAppTranslation();
  const { load, activeTab, setActiveTab, opened, setOpened, form, subjects, openForm } = useHomeworkScreen(props);
  const renderCard = useCallback(
    ({ item }: { item: HomeworkRecord }) => <TeacherHomeworkCard homework={item} onPress={setOpened} />,
    [setOpened],
  );
  return (
    <Screen>
      <ScreenHeader
        title={t('homework.title')}
        backgroundColor={TeacherColors.headerBackground}
        rightIcon={Plus}
        rightLabel={t('homework.form.createTitle')}
        onRightPress={load.data && openForm}
      />
      <HomeworkList
        load={load}
        activeTab={activeTab}
        onTabPress={setActiveTab}
        renderItem={renderCard}
        emptyTextKeys={EMPTY_TEXTS}
        failedText={t('homework.loadError')}
        color={TeacherColors.headerBackground}
      />
      <TeacherHomeworkSheet homework={opened} onClose={() => setOpened(undefined)} />
      <CreateHomeworkSheet key={form.number} {...form.sheet} subjects={subjects} />
    </Screen>
  );
}
