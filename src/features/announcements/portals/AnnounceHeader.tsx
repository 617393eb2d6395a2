import Check from 'lucide-react-native/icons/check';
import { AdminTabScreenHeader } from '@/components/AdminTabScreenHeader';
import { GradientHeader } from '@/components/GradientHeader';
import { HeaderButton } from '@/components/HeaderButton';
import { StaffPortalTabHeader } from '@/components/StaffPortalTabHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { AnnouncePortal } from './announcePortals';

type AnnounceHeaderProps = {
  role: AnnouncePortal['role'];
  /** Missing while nothing is unread. */
  onMarkAllAsRead?: () => void;
};

/** The bar of the role's own tabs, with a button that marks everything as read. */
export function AnnounceHeader({ role, onMarkAllAsRead }: AnnounceHeaderProps) {
  const { t } = useAppTranslation();
  const title = t('announcement.title');
  const label = t('notifications.markAllRead');
  if (role === 'teacher') {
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
  const Header = role === 'admin' ? AdminTabScreenHeader : StaffPortalTabHeader;
  const markAllButton = onMarkAllAsRead ? (
    <HeaderButton label={label} onPress={onMarkAllAsRead}>
      <Check size={20} color="#FFFFFF" />
    </HeaderButton>
  ) : null;
  return <Header title={title} trailingAction={markAllButton} />;
}
