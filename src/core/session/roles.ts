import { listOf } from '../reading/listOf';
import { textOf } from '../reading/readers';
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

const ROLES_BY_API_ROLE = new Map<string, AppRole>([
  ['admin', 'admin'],
  ['teacher', 'teacher'],
  ['assistant_teacher', 'teacher'],
  ...STAFF_PORTAL_API_ROLES.map((apiRole) => [apiRole, 'staff'] as const),
  ['guardian', 'guardian'],
  ['parent', 'guardian'],
  ['guest', 'guardian'],
]);

/** Some servers write "Teacher". */
export const normalizeAppSessionRole = (apiRole?: string | null): AppRole | undefined =>
  ROLES_BY_API_ROLE.get(textOf(apiRole).toLowerCase());

export const isStaffPortalApiRole = (apiRole?: string | null) => normalizeAppSessionRole(apiRole) === 'staff';
export const isTeacherPortalApiRole = (apiRole?: string | null) => normalizeAppSessionRole(apiRole) === 'teacher';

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
