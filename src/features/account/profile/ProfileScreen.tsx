import { ScrollView } from 'react-native';
import { Screen } from '@/components/Screen';
import { useTabBarClearance } from '@/routing/tabBarSize';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { AccountDialogs } from '../dialogs/AccountDialogs';
import { LogoutModal } from '../dialogs/LogoutModal';
import { AccountMenu } from '../menu/AccountMenu';
import { useAccountMenu } from '../menu/useAccountMenu';
import { RoleSwitch } from '../RoleSwitch';
import { ProfileHeader } from './ProfileHeader';
import { PROFILE_VARIANTS, type ProfileVariant } from './profileVariants';
import { useAccountProfile } from './useAccountProfile';
import { useRoleSwitch } from './useRoleSwitch';

function ProfileScreen({ variant }: { variant: ProfileVariant }) {
  const styles = createStyles(useTheme().colors);
  const paddingBottom = useTabBarClearance();
  const { cacheKey, offersRoleSwitch = false } = PROFILE_VARIANTS[variant];
  const user = useAccountProfile(cacheKey);
  const roleSwitch = useRoleSwitch(offersRoleSwitch);
  const menu = useAccountMenu({ refusedNotificationsKey: 'settings.notificationsError' });

  return (
    <Screen>
      <ProfileHeader variant={variant} user={user} />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom }]} showsVerticalScrollIndicator={false}>
        {roleSwitch.isAvailable ? (
          <RoleSwitch
            title="Switch to Guardian Portal"
            subtitle="Access your guardian account"
            switchingText="Switching..."
            isSwitching={roleSwitch.isSwitching}
            onPress={roleSwitch.askToSwitch}
          />
        ) : null}
        <AccountMenu menu={menu} darkModeText="Dark Mode" onLogoutPress={() => menu.showDialog('logout')} />
      </ScrollView>
      <AccountDialogs menu={menu} />
      <LogoutModal
        visible={menu.shownDialog === 'logout'}
        onClose={() => menu.closeDialog('logout')}
        onConfirm={() => {
          menu.closeDialog('logout');
          void menu.signOut();
        }}
      />
    </Screen>
  );
}

export const TeacherProfileScreen = () => <ProfileScreen variant="teacher" />;
export const StaffProfileScreen = () => <ProfileScreen variant="staff" />;
export const AdminProfileScreen = () => <ProfileScreen variant="admin" />;
/** The last tab of the office staff. */
export const StaffProfileTab = () => <ProfileScreen variant="corporate" />;

const createStyles = styleFactory(() => ({
  content: { gap: Spacing.lg, padding: Spacing.md },
}));
