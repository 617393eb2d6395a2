import { PillTabs } from '@/components/PillTabs';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { HOMEWORK_STATUSES, type HomeworkStatus } from '../homeworkRules';
import { type StatusTabsProps, TAB_LABEL_KEYS } from './StatusTabs';

type HomeworkPillTabsProps = StatusTabsProps & Record<`${HomeworkStatus}Count`, number> & { showCounts?: boolean };

/** The tabs of `StatusTabs` as pills, which can say how much homework each holds. */
export function HomeworkPillTabs({ activeTab, onTabPress, showCounts = false, ...counts }: HomeworkPillTabsProps) {
  const { t } = useAppTranslation();
  const tabs = HOMEWORK_STATUSES.map((id) => ({
    id,
    label: t(TAB_LABEL_KEYS[id]),
    count: showCounts ? counts[`${id}Count`] : undefined,
  }));
  return <PillTabs tabs={tabs} activeTab={activeTab} onTabPress={onTabPress} />;
}
