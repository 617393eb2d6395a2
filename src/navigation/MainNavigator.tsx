import { useEffect, useState, useSyncExternalStore } from 'react';
import { messageNotificationService } from '@/features/messaging/messageNotificationService';
import { RoleTabs } from './tabs/RoleTabs';
import { peekActiveRole, resolveActiveRole } from './tabs/resolveActiveRole';
import { tabsOfRoles } from './tabs/tabsOfRoles';

const { onUnreadCountChanged, getTotalUnreadCount } = messageNotificationService;

/** The tabs of the active role. A switch of roles mounts it anew. */
export function MainNavigator() {
  const [role, setRole] = useState(peekActiveRole);
  const unreadMessages = useSyncExternalStore(onUnreadCountChanged, getTotalUnreadCount);
  useEffect(() => {
    if (!role) void resolveActiveRole().then(setRole);
  }, [role]);

  return role ? <RoleTabs tabs={tabsOfRoles[role]} badges={{ Message: unreadMessages }} /> : null;
}
