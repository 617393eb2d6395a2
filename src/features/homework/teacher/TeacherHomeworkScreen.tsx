import Plus from 'lucide-react-native/icons/plus';
import { useCallback } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/components/Button';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { Radius, Shadows, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import type { HomeworkRecord } from '../homeworkTypes';
import { PORTAL_EMPTY_TEXTS } from '../list/emptyTexts';
import { HomeworkList } from '../list/HomeworkList';
import { TeacherHomeworkCard } from '../list/TeacherHomeworkCard';
import type { HomeworkParams } from '../routes';
import { askToDelete } from './askToDelete';
import { TeacherHomeworkSheet } from './TeacherHomeworkSheet';
import { useTeacherHomeworkScreen } from './useTeacherHomeworkScreen';

export type TeacherHomeworkProps = ScreenProps<HomeworkParams, 'TeacherHomework' | 'Homework' | 'HomeworkDetail'>;

/** All that the teacher has set, from before it begins until its results are out. */
export function TeacherHomeworkScreen(props: TeacherHomeworkProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { bottom } = useSafeAreaInsets();
  const { load, activeTab, setActiveTab, opened, setOpened } = useTeacherHomeworkScreen(props);
  const { data: listed } = load;
  const onDelete = useCallback((homework: HomeworkRecord) => askToDelete(homework, listed), [listed]);
  const renderCard = useCallback(
    ({ item }: { item: HomeworkRecord }) => (
      <TeacherHomeworkCard homework={item} onPress={setOpened} onDelete={onDelete} />
    ),
    [setOpened, onDelete],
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
        failedText={t('homework.loadError')}
        color={TeacherColors.headerBackground}
      >
        <Button
          // In English in every language.
          label="Create Homework"
          Icon={Plus}
          color={TeacherColors.headerBackground}
          onPress={() => props.navigation.navigate('CreateHomework')}
          style={[styles.create, { bottom: bottom + Spacing.md }]}
        />
      </HomeworkList>
      <TeacherHomeworkSheet homework={opened} onClose={() => setOpened(undefined)} onDelete={onDelete} />
    </Screen>
  );
}

const createStyles = styleFactory(() => ({
  create: { position: 'absolute', right: Spacing.md, borderRadius: Radius.full, ...Shadows.level3 },
}));
