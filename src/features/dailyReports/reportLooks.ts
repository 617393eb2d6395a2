import type { Translate } from '@/i18n/i18n';
import type { ThemeColors } from '@/theme';
import { statusOf } from './dailyReports';
import type { DailyReport, DailyReportCategory, DailyReportStatus } from './dailyReportTypes';

type Tones = readonly [backgroundColor: string, color: string, borderColor: string];
type CategoryLook = { value: DailyReportCategory; labelKey: string; icon: string; light: Tones; dark: Tones };

/** In the order in which they are offered. */
export const REPORT_CATEGORIES: CategoryLook[] = [
  {
    value: 'Suggestion',
    labelKey: 'screens.suggestion',
    icon: '\u{1F4A1}',
    light: ['#F8FAFC', '#64748B', '#E2E8F0'],
    dark: ['#1E293B', '#94A3B8', '#334155'],
  },
  {
    value: 'Appreciation',
    labelKey: 'screens.appreciation',
    icon: '\u{1F44D}',
    light: ['#F7FEF9', '#6B7280', '#E5E7EB'],
    dark: ['#1A2E1A', '#86EFAC', '#14532D'],
  },
  {
    value: 'Complaint',
    labelKey: 'screens.complaint',
    icon: '\u{26A0}\u{FE0F}',
    light: ['#FEF7F7', '#6B7280', '#E5E7EB'],
    dark: ['#2A1A1A', '#FCA5A5', '#451A1A'],
  },
  {
    value: 'Request',
    labelKey: 'screens.request',
    icon: '\u{1F4CB}',
    light: ['#FAF8FC', '#6B7280', '#E5E7EB'],
    dark: ['#231A2E', '#C4B5FD', '#3B2A4A'],
  },
  {
    value: 'Lesson Plan',
    labelKey: 'screens.lessonPlan',
    icon: '\u{1F4DA}',
    light: ['#F8FAFF', '#64748B', '#E2E8F0'],
    dark: ['#1A2230', '#93C5FD', '#1E3A5F'],
  },
];

/** A category that the app does not know is shown as the school has written it. */
export function lookOfCategory(category: string, colors: ThemeColors, t: Translate) {
  const known = REPORT_CATEGORIES.find(({ value }) => value === category);
  const unknownTones: Tones = [colors.backgroundTertiary, colors.textSecondary, colors.border];
  const [backgroundColor, color, borderColor] = known?.[colors.isDark ? 'dark' : 'light'] ?? unknownTones;
  return {
    label: known ? t(known.labelKey) : category,
    icon: known?.icon ?? '\u{1F4DD}',
    backgroundColor,
    color,
    borderColor,
  };
}

/** What a `StatusPill` takes. */
export function statusPillOf(report: DailyReport, colors: ThemeColors, t: Translate) {
  const light = {
    'Under Review': { color: '#D97706', backgroundColor: '#FFFBEB' },
    Reviewed: { color: '#059669', backgroundColor: '#ECFDF5' },
    Acknowledged: { color: '#2563EB', backgroundColor: '#EFF6FF' },
    Resolved: { color: '#475569', backgroundColor: '#F1F5F9' },
  };
  const dark = {
    'Under Review': { color: colors.warning, backgroundColor: colors.warningBg },
    Reviewed: { color: colors.success, backgroundColor: colors.successBg },
    Acknowledged: { color: colors.info, backgroundColor: colors.infoBg },
    Resolved: { color: '#94A3B8', backgroundColor: '#1E293B' },
  };
  const status = statusOf(report);
  return { label: t(STATUS_LABELS[status]), ...(colors.isDark ? dark : light)[status] };
}

const STATUS_LABELS: Record<DailyReportStatus, string> = {
  'Under Review': 'screens.underReview',
  Reviewed: 'screens.reviewed',
  Acknowledged: 'screens.acknowledged',
  Resolved: 'screens.resolved',
};

/** Colour of the buttons that begin and send a report, and of the chosen recipient. */
export const REPORT_COLOR = '#2563EB';
