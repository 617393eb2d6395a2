import axios, { type AxiosError, type AxiosInstance, CanceledError, type InternalAxiosRequestConfig } from 'axios';
import { setClockBy } from '@/dates/schoolClock';
import { store } from '@/platform/store';
import { ENV, PLAIN_KEYS, STORAGE_KEYS } from '../session/config';
import { rememberSession } from '../session/rememberSession';
import { getActiveRole } from '../session/storedSession';
import type { AppRole } from '../session/types';
import { ExplainedError, refusesContext } from './apiErrors';
import { noteChange } from './freshness';
import { renewToken, untilTokenIsRenewed } from './renewToken';
import { matchActiveRole, repairContext } from './repairContext';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Says that a POST or PATCH does no harm when the server gets it twice: it is then sent again like a GET. */
    isRepeatable?: boolean;
    /** For what is not worth the wait for a second try, or must not be tried twice. */
    isSentOnce?: boolean;
    /** For one of many: a server that counts its users' requests puts it off, and may take it only in the next minute. */
    waitsForRoom?: boolean;
    /** A refusal must not make the client switch to another membership, or not once more. */
    keepsMembership?: boolean;

    // What the clients note on a request, kept when it is sent again.
    retryCount?: number;
    /** How many of the tries were put off, see `waitsForRoom`. */
    timesPutOff?: number;
    /** When it went out, by the phone's clock. */
    askedAt?: number;
    /** An earlier try may have been taken, though its answer was lost. */
    mayBeTaken?: boolean;
    /** The session's token that it was sent with; a temporary token is not one. */
    sessionToken?: string;
    isSameSession?: () => boolean;
    /** The role that was active when it was first sent. */
    sentAs?: AppRole;
    _authRetry?: boolean;
    _contextRetry?: boolean;
  }
}

/** Photos take their time over a weak network. */
const FORM_TIMEOUT_MS = 120_000;
const MAX_RETRIES = 3;
/** Their pauses last longer than a minute. */
const MAX_RETRIES_FOR_ROOM = 11;
const RETRY_DELAY_MS = 1000;
const TRANSIENT_STATUSES = [408, 429, 500, 502, 503, 504];
/** With these the server says that it has not taken the request. */
const NOT_TAKEN_STATUSES = [408, 429];
const PATHS_WITHOUT_TOKEN = ['/auth/login', '/auth/refresh', '/forgot-password'];

const pathOf = ({ url = '' }: InternalAxiosRequestConfig) => (/^(\/|https?:)/i.test(url) ? url : `/${url}`);
const isMultipart = ({ data }: InternalAxiosRequestConfig) => data instanceof FormData;

async function addToken(config: InternalAxiosRequestConfig) {
  const sessionToken = await store.getItem(STORAGE_KEYS.AUTH_TOKEN);
  const temporaryToken = sessionToken ? null : await store.getItem(STORAGE_KEYS.TEMP_AUTH_TOKEN);
  const token = sessionToken || temporaryToken || (await store.getItem(PLAIN_KEYS.ACCESS_TOKEN));
  if (!token) return;
  config.sessionToken = temporaryToken ? undefined : token;
  config.headers.set('Authorization', `Bearer ${token}`);
}

async function schoolBaseUrl(path: string) {
  const baseUrl = await store.getItem(STORAGE_KEYS.API_BASE_URL);
  if (!baseUrl && path.includes('switch-context')) {
    throw new Error('Cannot perform role switch: No subdomain API URL available. Please re-login.');
  }
  return baseUrl;
}

/** Called when a request goes out and when it ends: what it changes at the school may change at any time between. */
function noteSending({ method = 'get' }: InternalAxiosRequestConfig) {
  if (method !== 'get') noteChange();
}

async function prepare(config: InternalAxiosRequestConfig, isForSchool: boolean) {
  noteSending(config);
  const path = pathOf(config);
  config.isSameSession ??= rememberSession();
  config.timeout ||= isMultipart(config) ? Math.max(FORM_TIMEOUT_MS, ENV.API_TIMEOUT) : ENV.API_TIMEOUT;
  if (!PATHS_WITHOUT_TOKEN.some((part) => path.includes(part))) {
    await untilTokenIsRenewed();
    await addToken(config);
    // What outlived its session would reach the control plane, and speak for nobody.
    if (isForSchool && !config.headers.has('Authorization')) throw new CanceledError('Nobody is signed in');
    config.sentAs ??= await getActiveRole();
  }
  config.baseURL = (isForSchool && (await schoolBaseUrl(path))) || ENV.API_BASE_URL;
  const type = String(config.headers.getContentType() ?? 'application/json');
  // The platform adds the boundary to exactly this type.
  if (isMultipart(config) && type.includes('application/json')) config.headers.setContentType('multipart/form-data');
  config.headers.set({ 'X-Platform': 'mobile', 'X-App-Version': ENV.APP_VERSION });
  config.askedAt = Date.now();
  return config;
}

const isPutOff = ({ config, response }: AxiosError) => !!config?.waitsForRoom && response?.status === 429;

function isWorthRetrying(error: AxiosError) {
  const { config, response } = error;
  if (!config || config.isSentOnce || isMultipart(config)) return false;
  const { retryCount = 0, timesPutOff = 0 } = config;
  // Who has waited for room must not give up where the line breaks once.
  if (isPutOff(error) ? retryCount >= MAX_RETRIES_FOR_ROOM : retryCount - timesPutOff >= MAX_RETRIES) return false;
  // A payment whose answer was lost may have been taken.
  const isRepeatable = config.isRepeatable || !['post', 'patch'].includes(config.method ?? 'get');
  if (!response) return isRepeatable;
  return (isRepeatable ? TRANSIENT_STATUSES : NOT_TAKEN_STATUSES).includes(response.status);
}

const isRefusedForContext = ({ response }: AxiosError<{ message?: unknown }>) =>
  response?.status === 403 && refusesContext(String(response.data?.message));

async function recover(instance: AxiosInstance, error: unknown) {
  // Nothing can be mended for a request that was cancelled, never went out, or belongs to a session that has ended.
  if (!axios.isAxiosError(error) || axios.isCancel(error) || !error.config?.isSameSession?.()) throw error;
  const config = error.config;
  const replay = (marks: Partial<InternalAxiosRequestConfig>) => {
    // Whoever signs in next must not send the last user's requests.
    if (!config.isSameSession?.()) throw error;
    return instance.request({ ...config, ...marks });
  };

  if (error.response?.status === 401) {
    if (!config.sessionToken || config._authRetry) throw error;
    const isProfile = pathOf(config).includes('/auth/profile');
    if (isProfile && !config._contextRetry && (await matchActiveRole())) return replay({ _contextRetry: true });
    await renewToken(error);
    return replay({ _authRetry: true });
  }

  const isMendable = isRefusedForContext(error) && !config.keepsMembership;
  if (isMendable && (await repairContext(pathOf(config), config.sentAs))) {
    if (!isMultipart(config)) return replay({ keepsMembership: true });
    const message = 'Session context was updated. Please submit your leave request again.';
    throw Object.assign(new ExplainedError(message), { contextSwitched: true });
  }

  if (!isWorthRetrying(error)) throw error;
  const retryCount = (config.retryCount ?? 0) + 1;
  await new Promise<void>((resolve) => setTimeout(resolve, RETRY_DELAY_MS * retryCount));
  const mayBeTaken = config.mayBeTaken || !NOT_TAKEN_STATUSES.includes(error.response?.status ?? 0);
  return replay({ retryCount, mayBeTaken, timesPutOff: (config.timesPutOff ?? 0) + Number(isPutOff(error)) });
}

/** Whatever a server says to an ended session, good or bad, must neither be stored nor shown under the next one. */
function checkSession(config?: InternalAxiosRequestConfig) {
  if (config?.isSameSession?.() === false) throw new CanceledError('The session has ended');
}

function createClient(isForSchool: boolean) {
  const instance = axios.create({ headers: { Accept: 'application/json', 'Content-Type': 'application/json' } });
  instance.interceptors.request.use((config) => prepare(config, isForSchool));
  instance.interceptors.response.use(
    (response) => {
      // Two servers may have two clocks: the day is the school's.
      if (isForSchool) setClockBy(response.headers.date, response.config.askedAt);
      noteSending(response.config);
      checkSession(response.config);
      return response;
    },
    (failure) =>
      recover(instance, failure).catch((error) => {
        if (failure.config) noteSending(failure.config);
        checkSession(failure.config);
        throw error;
      }),
  );
  return instance;
}

/** Signed-in requests, to the school's own server. */
export const client = createClient(true);

/** Sign-in, password recovery and registration, to the control plane. */
export const mainClient = createClient(false);
