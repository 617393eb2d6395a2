import { useEffect, useState, useSyncExternalStore } from 'react';
import type { AppRole } from '@/core/session/types';
import { messageNotificationService } from '@/features/messaging/messageNotificationService';
import { RoleTabs } from './tabs/RoleTabs';
import { resolveActiveRole } from './tabs/resolveActiveRole';
import { tabsOfRoles } from './tabs/tabsOfRoles';

const { onUnreadCountChanged, getTotalUnreadCount } = messageNotificationService;

/** The tabs of the active role. A switch of roles mounts it anew. */
export function MainNavigator() {
  const [role, setRole] = useState<AppRole>();
  const unreadMessages = useSyncExternalStore(onUnreadCountChanged, getTotalUnreadCount);
  useEffect(() => {
    void resolveActiveRole().then(setRole);
  }, []);

  return role ? <RoleTabs tabs={tabsOfRoles[role]} badges={{ Message: unreadMessages }} /> : null;
}
