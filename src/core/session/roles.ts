import { listOf } from '../reading/listOf';
import type { AppRole, UserSession } from './types';

export const STAFF_PORTAL_API_ROLES = ['staff', 'hr', 'marketing', 'admin_staff', 'finance'];

export const ROLE_NAMES: Record<AppRole, string> = {
  guardian: 'Guardian',
  teacher: 'Teacher',
  staff: 'Staff',
  admin: 'Admin',
};

/** Where an account has several roles, the first of these opens. */
export const ROLE_PRIORITY: AppRole[] = ['admin', 'teacher', 'staff', 'guardian'];

export const isStaffPortalApiRole = (apiRole?: string | null) => !!apiRole && STAFF_PORTAL_API_ROLES.includes(apiRole);
export const isTeacherPortalApiRole = (apiRole?: string | null) =>
  apiRole === 'teacher' || apiRole === 'assistant_teacher';

export function normalizeAppSessionRole(apiRole?: string | null): AppRole | undefined {
  if (apiRole === 'parent' || apiRole === 'guest' || apiRole === 'guardian') return 'guardian';
  if (isTeacherPortalApiRole(apiRole)) return 'teacher';
  if (isStaffPortalApiRole(apiRole)) return 'staff';
  return apiRole === 'admin' ? 'admin' : undefined;
}

/** The roles that a session's memberships and user record speak of. */
export function collectRolesFromLoginData({ contexts, user, user_type: userType }: UserSession): Set<AppRole> {
  const namesOfRoles = Object.values(user?.roles ?? []);
  const apiRoles = [...listOf(contexts).map(({ role }) => role), ...namesOfRoles, userType, user?.default_role];
  return new Set(apiRoles.map(normalizeAppSessionRole).filter((role) => role !== undefined));
}

export function resolveSessionRoleFromLoginData(session: UserSession): AppRole {
  const roles = collectRolesFromLoginData(session);
  return ROLE_PRIORITY.find((role) => roles.has(role)) ?? 'guardian';
}
