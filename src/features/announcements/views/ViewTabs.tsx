import Calendar from 'lucide-react-native/icons/calendar';
import Megaphone from 'lucide-react-native/icons/megaphone';
import { PillTabs } from '@/components/PillTabs';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, useTheme } from '@/theme';
import type { AnnounceView } from '../useAnnounceView';

type ViewTabsProps = {
  view: AnnounceView;
  onViewChange: (view: AnnounceView) => void;
  /** Read out in place of the labels. */
  descriptionKeys?: Record<AnnounceView, string>;
};

const VIEWS = [
  { id: 'list', labelKey: 'announcement.list', Icon: Megaphone },
  { id: 'calendar', labelKey: 'announcement.calendar', Icon: Calendar },
] as const;

/** The switch between announcements and events. */
export function ViewTabs({ view, onViewChange, descriptionKeys }: ViewTabsProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const tabs = VIEWS.map(({ id, labelKey, Icon }) => ({
    id,
    label: t(labelKey),
    description: descriptionKeys && t(descriptionKeys[id]),
    icon: <Icon size={moderateScale(16)} color={id === view ? colors.white : colors.textSecondary} />,
  }));
  return <PillTabs role="button" tabs={tabs} activeTab={view} onTabPress={onViewChange} />;
}
