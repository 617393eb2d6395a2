import { useProfile } from '@/core/account/useProfile';
import type { AppRole } from '@/core/session/types';
import { TeacherColors, useTheme } from '@/theme';
import { HeaderAvatar } from './HeaderAvatar';
import { HeaderNotificationBell } from './HeaderNotificationBell';
import { TabHeaderBar } from './TabHeaderBar';
import { getUserInitials } from './userNames';

type TabScreenHeaderProps = {
  title: string;
  userRole?: AppRole;
  backgroundColor?: string;
  showBackButton?: boolean;
  /** Instead of opening the role's notifications. */
  onNotificationPress?: () => void;
  /** Instead of opening the role's account screen. */
  onProfilePress?: () => void;
};

/** The bar above a tab. */
export function TabScreenHeader({
  title,
  userRole = 'guardian',
  backgroundColor,
  showBackButton,
  onNotificationPress,
  onProfilePress,
}: TabScreenHeaderProps) {
  const { colors } = useTheme();
  const { profile } = useProfile();
  const barColor = backgroundColor ?? (userRole === 'teacher' ? TeacherColors.headerBackground : colors.primary);
  return (
    <TabHeaderBar title={title} backgroundColor={barColor} showBackButton={showBackButton}>
      <HeaderNotificationBell role={userRole} onPress={onNotificationPress} />
      <HeaderAvatar
        role={userRole}
        pictureUrl={profile?.avatar}
        initials={getUserInitials(profile?.name)}
        barColor={barColor}
        label="Settings"
        hint="Open settings"
        onPress={onProfilePress}
      />
    </TabHeaderBar>
  );
}
