import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { styleFactory, TeacherColors, useTheme } from '@/theme';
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
  const styles = createStyles(useTheme().colors);
  const load = useKeyedLoad('homework', adminHomeworkService.getHomework, { givesOnlyNewest: true });
  const { activeTab, setActiveTab } = useHomeworkTab();
  const [opened, setOpened] = useState<HomeworkRecord>();
  const renderCard = useCallback(
    ({ item }: { item: HomeworkRecord }) => <TeacherHomeworkCard homework={item} onPress={setOpened} />,
    [],
  );
  return (
    <View style={styles.screen}>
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
    </View>
  );
}

const createStyles = styleFactory((colors) => ({ screen: { flex: 1, backgroundColor: colors.background } }));
