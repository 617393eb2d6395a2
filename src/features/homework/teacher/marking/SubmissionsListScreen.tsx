import Check from 'lucide-react-native/icons/check';
import Clock from 'lucide-react-native/icons/clock';
import Users from 'lucide-react-native/icons/users';
import X from 'lucide-react-native/icons/x';
import { useCallback } from 'react';
import { CountsCard } from '@/components/CountsCard';
import { EmptyState } from '@/components/EmptyState';
import { LoadedList } from '@/components/LoadedList';
import type { MarkKind } from '@/components/markKind';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { TeacherColors } from '@/theme';
import type { HomeworkParams } from '../../routes';
import { type Submission, toSubmission } from './phoneMarks';
import { SubmissionCard } from './SubmissionCard';
import { useSubmissions } from './useSubmissions';

const COLOR = TeacherColors.headerBackground;

const COUNTS: MarkKind<'total' | 'submitted' | 'pending' | 'overdue'>[] = [
  { name: 'total', labelKey: 'homework.submissions.total', color: 'primary', Icon: Users },
  { name: 'submitted', labelKey: 'homework.submissions.submitted', color: 'success', Icon: Check },
  { name: 'pending', labelKey: 'homework.submissions.pending', color: 'warning', Icon: Clock },
  { name: 'overdue', labelKey: 'homework.submissions.overdue', color: 'error', Icon: X },
];

/** Who has handed in a homework, and who has marks. */
export function SubmissionsListScreen({ route, navigation }: ScreenProps<HomeworkParams, 'SubmissionsList'>) {
  const { t } = useAppTranslation();
  const { homeworkId, className } = route.params ?? {};
  const { load, kept } = useSubmissions(homeworkId, 'homework.submissions.loadError');
  const { data: homework } = load;
  const openGrading = useCallback(
    () => navigation.navigate('HomeworkGrading', { homeworkId, className }),
    [navigation, homeworkId, className],
  );

  const renderSubmission = ({ item }: { item: Submission }) => (
    <SubmissionCard
      {...item}
      isOverdue={!!homework?.isOverdue}
      isOnPhone={item.score === null && !!kept[item.id]}
      onPress={openGrading}
    />
  );
  return (
    <Screen>
      <ScreenHeader title={t('homework.submissions.title')} subtitle={homework?.title} backgroundColor={COLOR} />
      {homeworkId ? (
        <LoadedList
          load={load}
          data={homework?.students.map((student) => toSubmission(student, kept[student.id])) ?? []}
          renderItem={renderSubmission}
          ListHeaderComponent={homework ? <CountsCard marks={COUNTS} counts={homework.counts} /> : null}
          emptyText={t('homework.submissions.noSubmissions')}
          failedText={t('homework.submissions.loadError')}
          color={COLOR}
        />
      ) : (
        <EmptyState message={t('common.noData')} />
      )}
    </Screen>
  );
}
