import { useEffect, useMemo, useState } from 'react';
import { onLogin } from '@/core/authEvents';
import { getAuthToken } from '@/core/session';
import type { AppRole } from '@/core/types';
import { messageNotificationService } from '@/features/messaging/messageNotificationService';
import { appNotificationBadgeService } from '@/notifications/notificationBadges';
import { adminNotificationAPI } from '@/notifications/notificationClients';
import { GuardianNavigatorWrapper } from './tabs/GuardianNavigator';
import { RoleTabs } from './tabs/RoleTabs';
import { resolveActiveRole } from './tabs/resolveActiveRole';
import { tabsOfRoles } from './tabs/tabsOfRoles';

const ROUTES_WITHOUT_BAR = ['MyClasses', 'ClassDetail', 'StudentLeaveRequests', 'GuardianHomework'];

/** The tabs of the active role. */
export function MainNavigator() {
  const [role, setRole] = useState<AppRole>();
  useEffect(() => {
    void resolveActiveRole().then(setRole);
  }, []);
  useAdminUnreadCount(role === 'admin');

  if (!role) return null;
  if (role === 'staff') return <StaffMainNavigator />;
  return role === 'guardian' ? <GuardianTabs /> : <MainTabs role={role} />;
}

export function StaffMainNavigator() {
  const tabs = useMemo(tabsOfRoles.staff, []);
  return <RoleTabs tabs={tabs} />;
}

function MainTabs({ role }: { role: 'teacher' | 'admin' }) {
  const unreadMessages = useUnreadMessages();
  const tabs = useMemo(() => tabsOfRoles[role](), [role]);
  return <RoleTabs tabs={tabs} badges={{ Message: unreadMessages }} />;
}

function GuardianTabs() {
  const unreadMessages = useUnreadMessages();
  const [isBarHidden, setIsBarHidden] = useState(false);
  // Made once: a tab whose component changes would lose its stack.
  const tabs = useMemo(() => {
    const watchRoute = (routeName: string) => setIsBarHidden(ROUTES_WITHOUT_BAR.includes(routeName));
    return tabsOfRoles.guardian(() => <GuardianNavigatorWrapper onRouteFocused={watchRoute} />);
  }, []);
  return <RoleTabs tabs={tabs} badges={{ Message: unreadMessages }} isBarHidden={isBarHidden} />;
}

function useUnreadMessages() {
  const [total, setTotal] = useState(messageNotificationService.getTotalUnreadCount);
  useEffect(() => {
    const unsubscribe = messageNotificationService.onUnreadCountChanged(setTotal);
    setTotal(messageNotificationService.getTotalUnreadCount());
    return unsubscribe;
  }, []);
  return total;
}

/** Fills the count that the bells of an administrator's headers show. */
function useAdminUnreadCount(isAdmin: boolean) {
  useEffect(() => {
    if (!isAdmin) return;
    const load = async () => {
      if (!(await getAuthToken())) return;
      appNotificationBadgeService.setCount('admin', await adminNotificationAPI.getUnreadCount());
    };
    void load();
    return onLogin(() => void load());
  }, [isAdmin]);
}
