import type { ReactNode } from 'react';
import { useProfile } from '@/core/account/useProfile';
import { useTheme } from '@/theme';
import { HeaderAvatar } from './HeaderAvatar';
import { HeaderNotificationBell } from './HeaderNotificationBell';
import { TabHeaderBar } from './TabHeaderBar';
import { getUserInitials } from './userNames';

type AdminTabScreenHeaderProps = {
  title: string;
  backgroundColor?: string;
  /** Stands before the bell. */
  trailingAction?: ReactNode;
};

/** The bar above an administrator's tab. */
export function AdminTabScreenHeader({ title, backgroundColor, trailingAction }: AdminTabScreenHeaderProps) {
  const { colors } = useTheme();
  const { profile } = useProfile();
  const barColor = backgroundColor ?? colors.primary;
  return (
    <TabHeaderBar title={title} backgroundColor={barColor}>
      {trailingAction}
      <HeaderNotificationBell role="admin" />
      <HeaderAvatar
        role="admin"
        initials={profile?.name ? getUserInitials(profile.name) : 'A'}
        barColor={barColor}
        label="Profile"
      />
    </TabHeaderBar>
  );
}
