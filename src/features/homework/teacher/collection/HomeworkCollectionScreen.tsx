import { CountsCard } from '@/components/CountsCard';
import { EmptyState } from '@/components/EmptyState';
import { LoadedList } from '@/components/LoadedList';
import { SaveButton } from '@/components/SaveButton';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import type { ClassStudent } from '@/features/classes/classTypes';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { TeacherColors } from '@/theme';
import type { HomeworkParams } from '../../routes';
import { CollectionRow } from './CollectionRow';
import { COLLECTION_COUNTS, markOf } from './collectionMarks';
import { useHomeworkCollectionScreen } from './useHomeworkCollectionScreen';

const COLOR = TeacherColors.headerBackground;

/** A teacher ticks off who has handed in a homework, and then publishes its results. */
export function HomeworkCollectionScreen(props: ScreenProps<HomeworkParams, 'HomeworkCollection'>) {
  const { t } = useAppTranslation();
  const { isKnown, load, draft, toggleCollection, isSaving, save } = useHomeworkCollectionScreen(props);
  const students = load.data ?? [];
  const countOf = (mark: string) => students.filter(({ id }) => markOf(draft, id) === mark).length;
  const counts = {
    total: students.length,
    collected: countOf('collected'),
    not_collected: countOf('not_collected'),
  };
  const renderStudent = ({ item }: { item: ClassStudent }) => (
    <CollectionRow student={item} mark={markOf(draft, item.id)} isFrozen={isSaving} onMark={toggleCollection} />
  );

  return (
    <Screen>
      <ScreenHeader
        title={t('homework.collection.title')}
        subtitle={props.route.params?.homeworkTitle}
        backgroundColor={COLOR}
      />
      {isKnown ? (
        <LoadedList
          load={load}
          renderItem={renderStudent}
          ListHeaderComponent={load.data ? <CountsCard marks={COLLECTION_COUNTS} counts={counts} /> : null}
          emptyText={t('homework.collection.noStudents')}
          failedText={t('homework.collection.loadError')}
          color={COLOR}
        />
      ) : (
        <EmptyState message={t('common.noData')} />
      )}
      {load.data ? (
        <SaveButton
          label={t(isSaving ? 'homework.collection.saving' : 'homework.collection.saveCollection')}
          color={COLOR}
          onPress={save}
          loading={isSaving}
        />
      ) : null}
    </Screen>
  );
}
