// Everything that the app's services offer, under one address. The app's own modules import each other directly.

export { profileAPI } from '@/core/account/contexts';
export * from '@/core/http/apiClient';
export { attendanceService, resolveAttendanceHistoryRecordId } from '@/features/attendance/attendanceService';
export { studentService } from '@/features/classes/student/studentService';
export { i18n } from '@/i18n/i18n';
export {
  changeAppLanguage,
  getLanguageChangeErrorAlert,
  getLanguageChangeSuccessAlert,
  getThemeChangeErrorAlert,
  getThemeChangeSuccessAlert,
  syncAppLanguage,
} from '@/i18n/language';
export { normalizeLanguageCode } from '@/i18n/languageCode';
export { useAppTranslation } from '@/i18n/useAppTranslation';
export { notificationAPI } from '@/notifications/notificationAPI';
export {
  areNotificationsEnabled,
  deleteFCMToken,
  disableNotifications,
  enableNotifications,
  getFCMToken,
  initializeFCM,
  requestNotificationPermission,
} from '@/notifications/pushService';
export { ThemeProvider, useTheme } from '@/theme';
export { getAppPreferences, initializeAppDefaults, resetAppDefaults } from './appDefaults';
export {
  clearAuthSession,
  getActiveRole,
  getApiBaseUrl,
  getAuthSession,
  saveActiveRole,
  saveApiBaseUrl,
  saveAuthSession,
} from './authSession';
