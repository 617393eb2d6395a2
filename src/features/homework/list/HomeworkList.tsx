import BookOpen from 'lucide-react-native/icons/book-open';
import type { ReactElement, ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FailedLoad } from '@/components/FailedLoad';
import { type ListLoad, LoadedList } from '@/components/LoadedList';
import { LoadingView } from '@/components/LoadingView';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Spacing, useTheme } from '@/theme';
import { filterHomeworkByStatus } from '../homeworkLists';
import type { HomeworkStatus } from '../homeworkRules';
import type { Homework } from '../homeworkTypes';
import { StatusTabs } from './StatusTabs';

type HomeworkListProps<Item extends Homework> = {
  load: ListLoad & { data: Item[] | undefined };
  activeTab: HomeworkStatus;
  onTabPress: (tab: HomeworkStatus) => void;
  renderItem: (row: { item: Item }) => ReactElement;
  emptyTextKeys: Record<HomeworkStatus, string>;
  failedText: string;
  canRetry?: boolean;
  /** Colour of the spinners. */
  color?: string;
  /** Colour of the sign that a pull brings out, where it differs. */
  refreshColor?: string;
  /** Floats over the end of the list. */
  children?: ReactNode;
};

const BUTTON_ROOM = moderateScale(100);

// A homework for several classes is listed once for each, always under the same id.
const keyOf = ({ id }: Homework, index: number) => `${id}-${index}`;

/** Homework by where it stands. */
export function HomeworkList<Item extends Homework>(props: HomeworkListProps<Item>) {
  const { load, activeTab, emptyTextKeys, failedText, canRetry = true, color, refreshColor = color } = props;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const { data, status } = load;

  if (status === 'loading') return <LoadingView color={color} />;
  if (!data) return <FailedLoad text={failedText} load={canRetry ? load : undefined} />;
  return (
    <>
      <StatusTabs activeTab={activeTab} onTabPress={props.onTabPress} />
      <LoadedList
        key={activeTab}
        load={load}
        data={filterHomeworkByStatus(data, activeTab)}
        keyExtractor={keyOf}
        renderItem={props.renderItem}
        emptyText={t(emptyTextKeys[activeTab])}
        emptyIcon={<BookOpen size={moderateScale(48)} color={colors.textTertiary} />}
        color={refreshColor}
        contentContainerStyle={{ paddingBottom: bottom + (props.children ? BUTTON_ROOM : Spacing.md) }}
      />
      {props.children}
    </>
  );
}
