import Check from 'lucide-react-native/icons/check';
import { GradientHeader } from '@/components/GradientHeader';
import { HeaderButton } from '@/components/HeaderButton';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { AnnouncePortal } from './announcePortals';

type AnnounceHeaderProps = Pick<AnnouncePortal, 'TabHeader'> & {
  /** Missing while nothing is unread. */
  onMarkAllAsRead?: () => void;
};

/** The bar above an Announce tab, with a button that marks everything as read. */
export function AnnounceHeader({ TabHeader, onMarkAllAsRead }: AnnounceHeaderProps) {
  const { t } = useAppTranslation();
  const title = t('announcement.title');
  const label = t('notifications.markAllRead');
  if (!TabHeader) {
    return (
      <GradientHeader
        title={title}
        gradientColors={['#50C8FB', '#31AFE5']}
        rightIcon={Check}
        rightLabel={label}
        onRightPress={onMarkAllAsRead}
      />
    );
  }
  const markAllButton = onMarkAllAsRead ? (
    <HeaderButton label={label} onPress={onMarkAllAsRead}>
      <Check size={20} color="#FFFFFF" />
    </HeaderButton>
  ) : null;
  return <TabHeader title={title} trailingAction={markAllButton} />;
}
