import { showFailure } from '@/components/showFailure';
import { ExplainedError, serverMessageOf } from '@/core/http/apiErrors';
import { TeacherColors } from '@/theme';
import type { ReportingRole } from './dailyReportService';

type ReportRequest = 'list' | 'detail' | 'recipients' | 'newReport';
type Texts = Record<ReportRequest, string>;

/** In what the roles differ when they report to the school. */
export type ReportPortal = {
  role: ReportingRole;
  /** Colour of the spinners. */
  color: string;
  loadingText: string;
  detailLoadingText?: string;
  acceptedText: string;
  /** For what the school refuses without a reason. */
  refusedTexts: Texts;
  /** For requests that fail without one. */
  failedTexts: Texts;
  /** The reports load again when the language changes. */
  followsLanguage: boolean;
  /** An alert tells of a failed load as well. */
  tellsFailedLoads: boolean;
  /** Who has been offered once is offered again without another request. */
  keepsRecipients: boolean;
  /** What is missing is said at each field, not only in an alert. */
  marksFields: boolean;
  /** Why the server has rejected this request stays untold. */
  hidesReasonOf?: ReportRequest;
  /** Sender, attachments and the time of the answer are shown. */
  showsAll: boolean;
};

const TEXTS: Texts = {
  list: 'staff.dailyReport.loadFailed',
  detail: 'staff.dailyReport.detailLoadFailed',
  recipients: 'staff.dailyReport.recipientsLoadFailed',
  newReport: 'staff.dailyReport.submitFailed',
};
const TEACHER_TEXTS: Texts = { ...TEXTS, newReport: 'screens.dailyReportValidation.submitFailed' };
/** In English, whatever the language. */
const OFFICE_FAILED: Texts = {
  list: 'Failed to fetch daily reports',
  detail: 'Failed to fetch report details',
  recipients: 'Failed to load recipients',
  newReport: 'Failed to submit report',
};

const OFFICE = {
  color: '#9333EA',
  loadingText: 'common.loading',
  acceptedText: 'staff.dailyReport.reportSubmitted',
  refusedTexts: TEXTS,
  failedTexts: OFFICE_FAILED,
  followsLanguage: true,
  tellsFailedLoads: true,
  keepsRecipients: false,
  marksFields: false,
  showsAll: true,
};

export const REPORT_PORTALS: Record<ReportingRole, ReportPortal> = {
  teacher: {
    role: 'teacher',
    color: TeacherColors.headerBackground,
    loadingText: 'screens.loadingReports',
    detailLoadingText: 'screens.loadingDetails',
    acceptedText: 'screens.reportSubmitted',
    refusedTexts: TEACHER_TEXTS,
    failedTexts: TEACHER_TEXTS,
    followsLanguage: false,
    tellsFailedLoads: false,
    keepsRecipients: true,
    marksFields: true,
    hidesReasonOf: 'newReport',
    showsAll: false,
  },
  staff: { role: 'staff', ...OFFICE, hidesReasonOf: 'list', failedTexts: { ...OFFICE_FAILED, list: TEXTS.list } },
  admin: { role: 'admin', ...OFFICE },
};

/** Only a new report that the school refuses comes with its reason. */
export function tellFailure(portal: ReportPortal, request: ReportRequest, error: unknown) {
  const isRefused = error instanceof ExplainedError;
  const isReasonTold = isRefused
    ? request === 'newReport'
    : request !== portal.hidesReasonOf || !serverMessageOf(error);
  const texts = isRefused ? portal.refusedTexts : portal.failedTexts;
  showFailure(isReasonTold ? error : undefined, texts[request]);
}
