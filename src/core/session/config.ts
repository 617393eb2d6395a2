import { readBuildSettings } from '@/platform/buildSettings';

const pickText = (value: unknown, fallback = '') => (typeof value === 'string' && value.trim()) || fallback;

const resolveEnv = () => {
  const settings = readBuildSettings();
  const apiBaseUrl = pickText(settings.API_BASE_URL);
  if (!apiBaseUrl) {
    throw new Error('Missing API_BASE_URL. Set it in the environment of the build and build the app again.');
  }
  const timeout = Number(pickText(settings.API_TIMEOUT, '30000'));
  return {
    API_BASE_URL: apiBaseUrl,
    API_TIMEOUT: Number.isFinite(timeout) && timeout > 0 ? timeout : 30000,
    APP_NAME: pickText(settings.APP_NAME, 'Tavenor'),
    APP_VERSION: pickText(settings.APP_VERSION, '1.0.0'),
    IS_DEV: false,
    IS_PROD: true,
  };
};

let resolved: ReturnType<typeof resolveEnv> | undefined;
const env = () => {
  resolved ??= resolveEnv();
  return resolved;
};

export const getGoogleMapsApiKey = (): string | undefined =>
  pickText(readBuildSettings().GOOGLE_MAPS_API_KEY) || undefined;

/** The services behind the map of schools. */
export function getMapSettings() {
  const { GEOCODER_URL, GEOCODER_CONTACT, MAP_TILE_URL } = readBuildSettings();
  return {
    geocoderUrl: pickText(GEOCODER_URL, 'https://nominatim.openstreetmap.org/search'),
    /** Whom the service can write to when the app asks too much of it. */
    geocoderContact: pickText(GEOCODER_CONTACT),
    tileUrl: pickText(MAP_TILE_URL, 'https://tile.openstreetmap.org/{z}/{x}/{y}.png'),
  };
}

/** What was fixed when the app was built. */
export const ENV = {
  get API_BASE_URL() {
    return env().API_BASE_URL;
  },
  get API_TIMEOUT() {
    return env().API_TIMEOUT;
  },
  get APP_NAME() {
    return env().APP_NAME;
  },
  get APP_VERSION() {
    return env().APP_VERSION;
  },
  get IS_DEV() {
    return env().IS_DEV;
  },
  get IS_PROD() {
    return env().IS_PROD;
  },
  get GOOGLE_MAPS_API_KEY() {
    return getGoogleMapsApiKey() ?? '';
  },
};

/** The control plane's start-up, update and directory addresses hang on its origin, not on the API's base path. */
export const controlPlaneUrl = (path: string) => new URL(path, ENV.API_BASE_URL).href;

export const STORAGE_KEYS = {
  AUTH_TOKEN: '@tavenor_auth_token',
  TEMP_AUTH_TOKEN: '@tavenor_temp_auth_token',
  REFRESH_TOKEN: '@tavenor_refresh_token',
  FAILED_RENEWALS: '@tavenor_failed_renewals',
  USER_DATA: '@tavenor_user_data',
  ACTIVE_ROLE: '@tavenor_active_role',
  API_BASE_URL: '@tavenor_api_base_url',
  REMEMBER_ME: '@tavenor_remember_me',
  ONBOARDING_COMPLETED: '@onboarding_completed',
  SELECTED_STUDENT: 'selected_student',
  LOGIN_RESPONSE: '@tavenor_login_response',
  SCHOOL_CONFIG: '@tavenor_school_config',
  CONTEXTS: '@tavenor_contexts',
  DEFAULT_CONTEXT_ID: '@tavenor_default_context_id',
  ACTIVE_CONTEXT: '@tavenor_active_context',
  HEALTH_CHECK_CONFIG: '@tavenor_health_check_config',
  OFFLINE_CONFIG: '@tavenor_offline_config',
  LAST_SYNC_TIMESTAMP: '@tavenor_last_sync_timestamp',
  DATA_VERSION: '@tavenor_data_version',
  DATA_CHECKSUMS: '@tavenor_data_checksums',
  CACHED_DATA: '@tavenor_cached_data',
  CACHE_CONFIG: '@tavenor_cache_config',
  TEACHER_DASHBOARD_SELF_ATTENDANCE: '@tavenor_teacher_dashboard_self_attendance',
  PUBLIC_FAVORITE_SCHOOLS: '@tavenor_public_favorite_schools',
  PUBLIC_RECENT_COMPARE_SCHOOLS: '@tavenor_public_recent_compare_schools',
  SCHOOL_BRANDING: '@tavenor_school_branding',
} as const;

/** The other names under which phones already hold sessions and preferences. */
export const PLAIN_KEYS = {
  ACCESS_TOKEN: 'access_token',
  REFRESH_TOKEN: 'refresh_token',
  TEMP_ACCESS_TOKEN: 'temp_access_token',
  USER_DATA: 'user_data',
  STUDENTS: 'students',
  AVAILABLE_ROLES: '@tavenor_available_roles',
  LANGUAGE: 'app_language',
  THEME: 'app_theme',
  FIRST_LAUNCH: 'app_first_launch',
} as const;

export const APP_CONFIG = {
  STORAGE_KEYS,
  API: { TIMEOUT: 30000, RETRY_ATTEMPTS: 3, SSE_RECONNECT_DELAY: 5000, SSE_MAX_RETRIES: 10 },
  UI: { SCREEN_PADDING: 24, ANIMATION_DURATION: 300 },
} as const;
