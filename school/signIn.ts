import type { Context } from 'hono';
import { normalizeAppSessionRole } from '../src/core/session/roles';
import { bodyOf, ok, refuse, type SchoolFrame } from './frame';
import { type Account, type Membership, SCHOOL } from './people';

type Session = { account: Account; membership: Membership; refreshToken: string; isExpired: boolean };

type SignInOptions = {
  /** Where the school's server is reached by whoever sent this request. */
  apiBaseUrl: (request: Request) => string;
};

/** Phone numbers are one account's login in each of the ways in which people write them. */
const localPhone = (login: string) => login.replace(/[\s-]/g, '').replace(/^\+?959/, '09');

/** Signing in, refreshing, passwords, memberships and profiles, on both servers. */
export function addSignIn({ api, controlPlane, people }: SchoolFrame, { apiBaseUrl }: SignInOptions) {
  const sessions = new Map<string, Session>();
  const resetTokens = new Map<string, Account>();
  let lastToken = 0;

  const findAccount = (login: unknown) => {
    const text = String(login ?? '').trim();
    return people.accounts.find(({ email, phone }) => email === text.toLowerCase() || phone === localPhone(text));
  };

  const defaultMembershipOf = ({ memberships, defaultRole }: Account) =>
    memberships.find(({ role }) => role === defaultRole) ?? memberships[0];

  const openSession = (account: Account, membership: Membership, oldRefreshToken?: string) => {
    const token = `access-${++lastToken}`;
    const refreshToken = oldRefreshToken ?? `refresh-${lastToken}`;
    sessions.set(token, { account, membership, refreshToken, isExpired: false });
    return { token, refresh_token: refreshToken };
  };

  const contextOf = ({ id, role }: Membership) => ({
    membership_id: id,
    role,
    status: 'active',
    school: { id: SCHOOL.id, name: SCHOOL.name, code: SCHOOL.code, logo_url: SCHOOL.logo },
  });

  const childrenOf = (account: Account) =>
    account.childIds.flatMap((id, index) => {
      const student = people.students.find((one) => one.id === id);
      const schoolClass = people.classes.find((one) => one.id === student?.classId);
      if (!student || !schoolClass) return [];
      return {
        id,
        name: student.name,
        student_id: student.student_id,
        grade: schoolClass.grade,
        section: schoolClass.section,
        profile_image: '',
        relationship: 'parent',
        is_primary: index === 0 ? 1 : 0,
      };
    });

  const userOf = (account: Account) => ({
    id: account.id,
    name: account.name,
    email: account.email,
    phone: account.phone,
    profile_image: '',
    avatar: '',
    default_role: defaultMembershipOf(account)?.role,
    roles: account.memberships.map(({ role }) => role),
    teacher_type:
      account.employeeId && account.memberships.some(({ role }) => role === 'teacher') ? 'full_time' : undefined,
    students: childrenOf(account),
  });

  /** The profile knows more of somebody than a sign-in tells. */
  const profileOf = (account: Account) => {
    const { employeeId } = account;
    const employee = [...people.teachers, ...people.staff].find(({ id }) => id === employeeId);
    return {
      ...userOf(account),
      department: employee?.department,
      teacher_id: employee && `T-${employee.id}`,
      employee_id: employee && `E-${employee.id}`,
    };
  };

  const sessionReply = (account: Account, membership: Membership, request: Request) => ({
    ...openSession(account, membership),
    token_type: 'Bearer',
    user: userOf(account),
    user_type: membership.role,
    school_config: {
      id: SCHOOL.id,
      name: SCHOOL.name,
      code: SCHOOL.code,
      logo_url: SCHOOL.logo,
      api_endpoints: { base_url: apiBaseUrl(request) },
      cache_config: { ttl_minutes: 30, refresh_interval_minutes: 5, offline_retention_days: 7, max_cache_size_mb: 50 },
    },
    contexts: account.memberships.map(contextOf),
    default_context_id: membership.id,
  });

  controlPlane.post('/auth/login', async (c) => {
    const { login, password } = await bodyOf(c);
    if (!login || !password) {
      return refuse(c, 422, 'Please check the information entered.', { login: ['Email or phone number is required'] });
    }
    const account = findAccount(login);
    const membership = account && defaultMembershipOf(account);
    if (!account || !membership || account.password !== password) return refuse(c, 401, 'Invalid login or password.');
    const reply = sessionReply(account, membership, c.req.raw);
    return ok(c, { ...reply, requires_password_change: account.mustChangePassword === true });
  });

  controlPlane.post('/auth/forgot-password/verify-identifier', async (c) => {
    const account = findAccount((await bodyOf(c)).identifier);
    if (!account) return refuse(c, 404, 'No account has this phone number.');
    const otpToken = `reset-${++lastToken}`;
    resetTokens.set(otpToken, account);
    return ok(c, { otp_token: otpToken, user_id: account.id });
  });

  controlPlane.post('/auth/forgot-password/reset', async (c) => {
    const { otp_token: otpToken, password, password_confirmation: confirmation } = await bodyOf(c);
    const account = resetTokens.get(String(otpToken));
    if (!account) return refuse(c, 422, 'This reset has expired. Please start again.');
    if (typeof password !== 'string' || password.length < 8 || password !== confirmation) {
      return refuse(c, 422, 'The passwords do not match.');
    }
    resetTokens.delete(String(otpToken));
    account.password = password;
    return ok(c, undefined, 'Password reset successfully.');
  });

  const changePassword = async (c: Context) => {
    const { account } = c.get('caller');
    const { current_password: current, new_password: next, new_password_confirmation: confirmation } = await bodyOf(c);
    if (current !== account.password) return refuse(c, 422, 'The current password is wrong.');
    if (typeof next !== 'string' || next.length < 8 || next !== confirmation) {
      return refuse(c, 422, 'The new password cannot be used.');
    }
    account.password = next;
    account.mustChangePassword = false;
    return ok(c, undefined, 'Password changed successfully.');
  };

  api.post('/auth/refresh', async (c) => {
    const { refresh_token: refreshToken } = await bodyOf(c);
    // After a switch of roles, the newest session speaks for the refresh token.
    const [token, session] = [...sessions].reverse().find(([, one]) => one.refreshToken === refreshToken) ?? [];
    if (!token || !session) return refuse(c, 401, 'Please sign in again.');
    sessions.delete(token);
    return ok(c, openSession(session.account, session.membership));
  });

  // Everything below needs a token, and what is under a role's name needs that role.
  const requireCaller = async (c: Context, next: () => Promise<void>) => {
    const session = sessions.get(c.req.header('Authorization')?.replace('Bearer ', '') ?? '');
    if (!session || session.isExpired) return refuse(c, 401, 'Unauthenticated.');
    const role = normalizeAppSessionRole(session.membership.role);
    const roleSegment = normalizeAppSessionRole(c.req.path.split('/')[1]);
    // Teachers have no address of their own for what the school says of itself.
    const isSharedWithTeachers = role === 'teacher' && c.req.path === '/guardian/school-info';
    if (roleSegment && roleSegment !== role && !isSharedWithTeachers) {
      return refuse(c, 403, 'Active context does not allow this endpoint');
    }
    c.set('caller', session);
    await next();
  };
  api.use(requireCaller);
  controlPlane.use('/auth/change-password', requireCaller);
  controlPlane.post('/auth/change-password', changePassword);
  api.post('/auth/change-password', changePassword);

  api.get('/auth/contexts', (c) => ok(c, { contexts: c.get('caller').account.memberships.map(contextOf) }));
  api.get('/auth/switch-context', (c) => refuse(c, 405, 'Use POST.'));
  api.post('/auth/switch-context', async (c) => {
    const { context_id: contextId } = await bodyOf(c);
    const session = c.get('caller');
    const membership = session.account.memberships.find(({ id }) => id === contextId);
    if (!membership) return refuse(c, 422, 'You are not a member with this role.');
    session.membership = membership;
    return ok(c, { active_context: contextOf(membership) }, 'Context switched successfully');
  });
  api.post('/auth/switch-role', async (c) => {
    const { role } = await bodyOf(c);
    const { account, refreshToken } = c.get('caller') as Session;
    const membership = account.memberships.find((one) => one.role === role);
    if (!membership) return refuse(c, 422, 'You are not a member with this role.');
    const { token } = openSession(account, membership, refreshToken);
    return ok(c, { token, user: userOf(account) }, 'Role switched successfully');
  });
  api.get('/auth/profile', (c) => {
    const { account } = c.get('caller');
    const school = { name: SCHOOL.name, logo: SCHOOL.logo };
    return ok(c, { user: profileOf(account), school, roles: account.memberships.map(({ role }) => role) });
  });
  api.get('/guardian/students', (c) => ok(c, childrenOf(c.get('caller').account)));

  return {
    /** Makes every access token expire; refresh tokens go on working. */
    expireTokens() {
      for (const session of sessions.values()) session.isExpired = true;
    },
    /** Ends every session: neither token works any more. */
    endSessions: () => sessions.clear(),
    /** What a sign-in would answer, for tests that begin signed in. */
    signIn(login: string) {
      const account = findAccount(login);
      const membership = account && defaultMembershipOf(account);
      if (!account || !membership) throw new Error(`Nobody signs in as ${login}`);
      return sessionReply(account, membership, new Request('http://control.sample.school/'));
    },
  };
}
