import { store } from '@/platform/store';
import { listOf } from '../reading/listOf';
import { PLAIN_KEYS, STORAGE_KEYS } from './config';
import { isSameId } from './ids';
import { saveCacheConfig } from './responseCache';
import { normalizeAppSessionRole } from './roles';
import { parseStored, USER_KEYS } from './storedSession';
import type { AppRole, MembershipContext, SelectedStudent, UserSession } from './types';

type Stored = Record<string, string | null>;

/** What goes under a key; undefined leaves the key alone. */
type Values = Record<string, unknown>;

const READ_KEYS = [
  STORAGE_KEYS.AUTH_TOKEN,
  PLAIN_KEYS.ACCESS_TOKEN,
  STORAGE_KEYS.ACTIVE_ROLE,
  STORAGE_KEYS.CONTEXTS,
  STORAGE_KEYS.SELECTED_STUDENT,
  ...USER_KEYS,
];

/** An expired session leaves these behind; the next account must not find them. */
const LEFTOVERS = [
  ...USER_KEYS,
  STORAGE_KEYS.SELECTED_STUDENT,
  PLAIN_KEYS.STUDENTS,
  STORAGE_KEYS.CONTEXTS,
  STORAGE_KEYS.DEFAULT_CONTEXT_ID,
  STORAGE_KEYS.ACTIVE_CONTEXT,
];

/** Sessions of guardians and staff keep their user under the older key. */
const userKeyOf = (role?: AppRole) =>
  role === 'teacher' || role === 'admin' ? STORAGE_KEYS.USER_DATA : PLAIN_KEYS.USER_DATA;

const foreignKeysOf = (role: AppRole) => [
  ...USER_KEYS.filter((key) => key !== userKeyOf(role)),
  ...(role === 'guardian' ? [] : [PLAIN_KEYS.ACCESS_TOKEN, STORAGE_KEYS.SELECTED_STUDENT]),
];

/** Some schools are configured with the version written twice. */
const cleanBaseUrl = (url: string) => `${url.replace(/\/+$/, '').replace(/\/v1\/v1$/, '/v1')}/`;

function schoolValues({ school_config: school, api_endpoints, health_check }: UserSession): Values {
  const baseUrl = school?.api_endpoints?.base_url || api_endpoints?.base_url;
  return {
    [STORAGE_KEYS.SCHOOL_CONFIG]: school && {
      id: school.id,
      name: school.name,
      code: school.code,
      logo_url: school.logo_url,
      api_endpoints: school.api_endpoints,
      cache_config: school.cache_config,
    },
    [STORAGE_KEYS.API_BASE_URL]: baseUrl && cleanBaseUrl(baseUrl),
    [STORAGE_KEYS.HEALTH_CHECK_CONFIG]: health_check,
  };
}

const contextRecord = ({ membership_id, role, status, school }: MembershipContext): MembershipContext => ({
  membership_id,
  role,
  status,
  school: { id: school?.id, name: school?.name, code: school?.code, logo_url: school?.logo_url },
});

function contextValues(session: UserSession, previous: Stored): Values {
  const contexts = session.contexts ? listOf(session.contexts).map(contextRecord) : undefined;
  const known = contexts ?? parseStored<MembershipContext[]>(previous[STORAGE_KEYS.CONTEXTS]) ?? [];
  const activeId = session.default_context_id;
  return {
    [STORAGE_KEYS.CONTEXTS]: contexts,
    [PLAIN_KEYS.AVAILABLE_ROLES]: contexts && contexts.length > 1 ? contexts.map(({ role }) => role) : undefined,
    [STORAGE_KEYS.DEFAULT_CONTEXT_ID]: activeId,
    [STORAGE_KEYS.ACTIVE_CONTEXT]:
      known.find((context) => isSameId(context.membership_id, activeId)) ?? session.active_context,
  };
}

function userOf(session: UserSession, previous: Stored) {
  if (session.user?.id) return session.user;
  // A reply that names no user speaks of the same one, perhaps in another role. Their id tells whose drafts these are.
  const previousKey = userKeyOf(normalizeAppSessionRole(previous[STORAGE_KEYS.ACTIVE_ROLE]));
  const previousUser = previous[previousKey] ?? previous[STORAGE_KEYS.USER_DATA] ?? previous[PLAIN_KEYS.USER_DATA];
  return previousUser ?? session.user;
}

const toEntries = (values: Values) =>
  Object.entries(values).flatMap(([key, value]) =>
    value === undefined || value === null || value === ''
      ? []
      : [[key, typeof value === 'string' ? value : JSON.stringify(value)] as const],
  );

/**
 * Writes a session under the role that the caller chose. With `isSameSession` it only goes on with the stored session:
 * it writes nothing and gives false when that one has ended.
 */
export async function writeSession(session: UserSession, role: AppRole, isSameSession?: () => boolean) {
  const stored = await store.multiGet(READ_KEYS);
  const hasSession = !!(stored[STORAGE_KEYS.AUTH_TOKEN] || stored[PLAIN_KEYS.ACCESS_TOKEN]);
  const previous = hasSession ? stored : {};

  const children = role === 'guardian' || role === 'staff' ? listOf(session.user?.students) : [];
  const chosen = parseStored<SelectedStudent>(previous[STORAGE_KEYS.SELECTED_STUDENT]);
  const keepsChoice = children.some((child) => isSameId(child.id, chosen?.id));

  const removed: string[] = [STORAGE_KEYS.FAILED_RENEWALS, ...foreignKeysOf(role), ...(hasSession ? [] : LEFTOVERS)];
  const entries = toEntries({
    ...schoolValues(session),
    ...contextValues(session, previous),
    [STORAGE_KEYS.ACTIVE_ROLE]: role,
    [userKeyOf(role)]: userOf(session, previous),
    [STORAGE_KEYS.SELECTED_STUDENT]: keepsChoice ? undefined : children.find((child) => child.is_primary === 1),
    [STORAGE_KEYS.AUTH_TOKEN]: session.token,
    [STORAGE_KEYS.REFRESH_TOKEN]: session.refresh_token,
    [PLAIN_KEYS.ACCESS_TOKEN]: role === 'guardian' ? session.token : undefined,
  });

  if (isSameSession && !(hasSession && isSameSession())) return false;
  // Issued in one go, so that a sign-out can only come before or after all of it.
  const cacheConfig = session.school_config?.cache_config;
  await Promise.all([
    store.multiRemove(removed.filter((key) => !(keepsChoice && key === STORAGE_KEYS.SELECTED_STUDENT))),
    store.multiSet(entries),
    cacheConfig && saveCacheConfig(cacheConfig),
  ]);
  return true;
}
