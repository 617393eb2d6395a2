import { useEffect, useState } from 'react';
import { useUnreadMessages } from '@/features/messaging/useUnreadMessages';
import { RoleTabs } from './tabs/RoleTabs';
import { peekActiveRole, resolveActiveRole } from './tabs/resolveActiveRole';
import { tabsOfRoles } from './tabs/tabsOfRoles';

/** The tabs of the active role. A switch of roles mounts it anew. */
export function MainNavigator() {
  const [role, setRole] = useState(peekActiveRole);
  const unreadMessages = useUnreadMessages(role);
  useEffect(() => {
    if (!role) void resolveActiveRole().then(setRole);
  }, [role]);

  return role ? <RoleTabs tabs={tabsOfRoles[role]} badges={{ Message: unreadMessages }} /> : null;
}
