import { isCancel } from 'axios';
import { showFailure } from '@/components/showFailure';
import { ExplainedError } from '@/core/http/apiErrors';
import { confirm, dataOf, listOf } from '@/core/http/replies';
import { TeacherColors } from '@/theme';
import { dailyReportService, type ReportingRole } from './dailyReportService';
import { mapReportFromApi, parseDailyReportRecipients } from './dailyReports';
import type { DailyReport } from './dailyReportTypes';

/** In what the roles differ when they report to the school. */
export type ReportPortal = {
  role: ReportingRole;
  /** Of the spinners. */
  color: string;
  loadingText: string;
  detailLoadingText?: string;
  acceptedText: string;
  failedText: string;
  /** The reports load again when the language changes. */
  followsLanguage: boolean;
  /** An alert tells of a failed load as well. */
  tellsFailedLoads: boolean;
  /** Who has been offered once is offered again without another request. */
  keepsRecipients: boolean;
  /** What is missing is said at each field, not only in an alert. */
  marksFields: boolean;
  /** Why the server has rejected this request stays untold. */
  hidesReasonOf?: 'list' | 'newReport';
  /** A new report stands in the list before that has loaded again. */
  showsNewAtOnce: boolean;
  /** Sender, attachments and the time of the answer are shown. */
  showsAll: boolean;
};

const OFFICE = {
  color: '#9333EA',
  loadingText: 'common.loading',
  acceptedText: 'staff.dailyReport.reportSubmitted',
  failedText: 'staff.dailyReport.submitFailed',
  followsLanguage: true,
  tellsFailedLoads: true,
  keepsRecipients: false,
  marksFields: false,
  showsNewAtOnce: true,
  showsAll: true,
};

export const REPORT_PORTALS: Record<ReportingRole, ReportPortal> = {
  teacher: {
    role: 'teacher',
    color: TeacherColors.headerBackground,
    loadingText: 'screens.loadingReports',
    detailLoadingText: 'screens.loadingDetails',
    acceptedText: 'screens.reportSubmitted',
    failedText: 'screens.dailyReportValidation.submitFailed',
    followsLanguage: false,
    tellsFailedLoads: false,
    keepsRecipients: true,
    marksFields: true,
    hidesReasonOf: 'newReport',
    showsNewAtOnce: false,
    showsAll: false,
  },
  staff: { role: 'staff', hidesReasonOf: 'list', ...OFFICE },
  admin: { role: 'admin', ...OFFICE },
};

/** Tells of a failure, in the app's words alone where the server's reason is not to be told. */
export const tellFailure = (error: unknown, textKey: string, isReasonTold: boolean) =>
  showFailure(isReasonTold || isCancel(error) ? error : new ExplainedError(), textKey);

/** What was there stays when a reply brings no list. */
export async function getReports({ role }: ReportPortal, last: DailyReport[] = []): Promise<DailyReport[]> {
  const { data } = await confirm(dailyReportService.getMyReports(role));
  return data?.reports ? listOf(data.reports).map(mapReportFromApi) : last;
}

export const getRecipients = async ({ role }: ReportPortal) =>
  parseDailyReportRecipients(await dataOf(dailyReportService.getRecipients(role)));
