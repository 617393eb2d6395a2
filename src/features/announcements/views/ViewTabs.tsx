import Calendar from 'lucide-react-native/icons/calendar';
import Megaphone from 'lucide-react-native/icons/megaphone';
import { PillTabs } from '@/components/PillTabs';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, useTheme } from '@/theme';
import type { AnnounceView } from '../useAnnounceView';

type ViewTabsProps = {
  view: AnnounceView;
  onViewChange: (view: AnnounceView) => void;
  /** What the tab of the announcements is called. */
  listKey?: string;
  /** Read out in place of the labels. */
  descriptionKeys?: Record<AnnounceView, string>;
};

/** The switch between announcements and events. */
export function ViewTabs({ view, onViewChange, listKey = 'announcement.title', descriptionKeys }: ViewTabsProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const views = [
    { id: 'list', labelKey: listKey, Icon: Megaphone },
    { id: 'calendar', labelKey: 'announcement.calendar', Icon: Calendar },
  ] as const;
  const tabs = views.map(({ id, labelKey, Icon }) => ({
    id,
    label: t(labelKey),
    description: descriptionKeys && t(descriptionKeys[id]),
    icon: <Icon size={moderateScale(16)} color={id === view ? colors.white : colors.textSecondary} />,
  }));
  return <PillTabs role="button" tabs={tabs} activeTab={view} onTabPress={onViewChange} />;
}
