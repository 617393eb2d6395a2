import { RaisedTabs } from '@/components/RaisedTabs';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { HOMEWORK_STATUS_COLORS, HOMEWORK_STATUSES, type HomeworkStatus } from '../homeworkRules';

export const TAB_LABEL_KEYS: Record<HomeworkStatus, string> = {
  upcoming: 'homework.upcoming',
  ongoing: 'homework.ongoing',
  completed: 'homework.completed',
  // `homework.results` is no word, and only English has `homework.resultsTab`.
  results: 'homework.status.results',
};

export type StatusTabsProps = { activeTab: HomeworkStatus; onTabPress: (tab: HomeworkStatus) => void };

export function StatusTabs(props: StatusTabsProps) {
  const { t } = useAppTranslation();
  const tabs = HOMEWORK_STATUSES.map((id) => ({ id, label: t(TAB_LABEL_KEYS[id]), color: HOMEWORK_STATUS_COLORS[id] }));
  return <RaisedTabs {...props} tabs={tabs} />;
}
