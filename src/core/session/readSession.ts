import { isList } from '../reading/listOf';
import { amended, flagOf, idOf, optional, type Reader, record, rows, textOf, texts } from '../reading/readers';
import type { AccountProfile, MembershipContext, SelectedStudent, SessionUser, UserSession } from './types';

// What servers hand over to be kept, and what older versions of the app have kept. Fields that the app does not know stay.

/** Nothing where the address is none: requests would go astray. */
const addressOf = (sent: unknown) => (/^https?:\/\/./i.test(textOf(sent)) ? textOf(sent) : undefined);
const readEndpoints = optional(amended({ base_url: addressOf }));

const SCHOOL_FIELDS = { id: idOf, name: textOf, code: textOf, logo_url: textOf };

export const readStudent = amended({
  id: idOf,
  name: textOf,
  student_id: textOf,
  grade: textOf,
  section: textOf,
  profile_image: textOf,
  relationship: textOf,
  is_primary: (sent) => (flagOf(sent) ? 1 : 0),
}) as Reader<SelectedStudent>;

export const readContext = amended({
  membership_id: idOf,
  role: textOf,
  status: textOf,
  school: optional(amended(SCHOOL_FIELDS)),
}) as Reader<MembershipContext>;

/** Nothing where the server has sent no list: the memberships that are known then go on counting. */
export const readContexts = (sent: unknown) => (isList(sent) ? rows(readContext)(sent) : undefined);

const PERSON_FIELDS = { id: idOf, name: textOf, roles: texts, teacher_type: textOf, avatar: textOf };

export const readUser: Reader<SessionUser> = amended({
  ...PERSON_FIELDS,
  profile_image: textOf,
  default_role: textOf,
  students: rows(readStudent),
});

export const readProfile: Reader<AccountProfile> = amended({
  ...PERSON_FIELDS,
  department: textOf,
  teacher_id: textOf,
  employee_id: textOf,
  email: textOf,
  phone: textOf,
});

/** What the server says of the signed-in user at any time. */
export const readOwnProfile = record({
  user: optional(readProfile),
  school: optional(amended({ name: textOf, logo: textOf })),
  roles: texts,
});

const TOKEN_FIELDS = { token: textOf, access_token: textOf, refresh_token: textOf };

const readSessionFields = amended({
  ...TOKEN_FIELDS,
  tokens: optional(amended(TOKEN_FIELDS)),
  user: optional(readUser),
  user_type: textOf,
  school_config: optional(
    amended({ ...SCHOOL_FIELDS, school_id: idOf, school_name: textOf, api_endpoints: readEndpoints }),
  ),
  api_endpoints: readEndpoints,
  contexts: readContexts,
  default_context_id: idOf,
  active_context: optional(readContext),
  requires_password_change: flagOf,
});

/** All fields of a reply. What stands in `data` counts before what stands beside it, where it says something. */
function fieldsOf(reply: unknown): object {
  const { data, ...beside } = amended({ data: optional(amended({})) })(reply);
  const filled = Object.entries(data ?? {}).filter(([, value]) => value !== null && value !== '');
  return { ...beside, ...Object.fromEntries(filled) };
}

/**
 * The session that a sign-in, a renewal or a switch of memberships has answered with. Servers differ in where they put the
 * tokens, and in how they name them and the school's fields.
 */
export function readSession(reply: unknown): UserSession {
  const { access_token: accessToken, tokens, ...session } = readSessionFields(fieldsOf(reply));
  const { contexts, user, school_config: school } = session;
  const firstContext = contexts?.[0];
  return {
    ...session,
    token: session.token || tokens?.token || tokens?.access_token || accessToken,
    refresh_token: session.refresh_token || tokens?.refresh_token,
    user_type: session.user_type || user?.default_role || user?.roles?.[0] || firstContext?.role,
    school_config: school && {
      ...school,
      id: school.id || school.school_id,
      name: school.name || school.school_name,
      code: school.code || firstContext?.school?.code,
    },
  };
}
