import BookOpen from 'lucide-react-native/icons/book-open';
import Check from 'lucide-react-native/icons/check';
import Users from 'lucide-react-native/icons/users';
import X from 'lucide-react-native/icons/x';
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CountsCard } from '@/components/CountsCard';
import { EmptyState } from '@/components/EmptyState';
import { HeaderSummary } from '@/components/HeaderSummary';
import { type ListHandle, LoadedList } from '@/components/LoadedList';
import type { MarkKind } from '@/components/markKind';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { ScreenProps } from '@/routing/defineRoutes';
import { Spacing, TeacherColors } from '@/theme';
import type { HomeworkParams } from '../../routes';
import { teacherHomeworkService } from '../teacherHomeworkService';
import { ResultHeadings, ResultRow } from './ResultRow';
import { type StudentResult, toClassResults } from './studentResults';

const COLOR = TeacherColors.headerBackground;

// In English in every language, like all that stands below the header.
const COUNTS: MarkKind<'total' | 'submitted' | 'pending'>[] = [
  { name: 'total', labelKey: 'Total', color: 'primary', Icon: Users },
  { name: 'submitted', labelKey: 'Submitted', color: 'success', Icon: Check },
  { name: 'pending', labelKey: 'Pending', color: 'error', Icon: X },
];

/** How each student of a class did on one homework. */
export function HomeworkResultsScreen({ route }: ScreenProps<HomeworkParams, 'HomeworkResults'>) {
  const { t } = useAppTranslation();
  const homeworkId = route.params?.homeworkId;
  const load = useKeyedLoad(
    homeworkId ? String(homeworkId) : null,
    async () => toClassResults(await teacherHomeworkService.getHomeworkResultDetail(homeworkId ?? '')),
    { onFailure: () => showAlert(t('common.error'), t('homework.results.loadError')) },
  );
  const [openId, setOpenId] = useState<RecordId>();
  const toggleDetails = useCallback(({ id }: StudentResult) => setOpenId((last) => (last === id ? undefined : id)), []);
  const { data } = load;
  const list = useRef<ListHandle<StudentResult>>(null);
  /** What the last row unfolds would lie below the edge of the screen. */
  const showLastRow = (_width: number, height: number) => {
    if (openId !== undefined && openId === data?.results.at(-1)?.id) list.current?.scrollToOffset({ offset: height });
  };

  const renderResult = ({ item, index }: { item: StudentResult; index: number }) => (
    <ResultRow result={item} place={index + 1} isOpen={item.id === openId} onPress={toggleDetails} />
  );
  return (
    <Screen>
      <ScreenHeader title={t('homework.results.title')} backgroundColor={COLOR}>
        {data ? <HeaderSummary Icon={BookOpen} color={COLOR} title={data.title} detail={data.context} /> : null}
      </ScreenHeader>
      {homeworkId ? (
        <LoadedList
          ref={list}
          onContentSizeChange={showLastRow}
          load={load}
          data={data?.results ?? []}
          renderItem={renderResult}
          ListHeaderComponent={
            data ? (
              <View style={styles.top}>
                <CountsCard marks={COUNTS} counts={data.counts} />
                <AppText role="heading" look="heading">
                  Student Results
                </AppText>
                <ResultHeadings />
              </View>
            ) : null
          }
          failedText={t('homework.results.loadError')}
          color={COLOR}
        />
      ) : (
        <EmptyState message={t('common.noData')} />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ top: { gap: Spacing.md } });
