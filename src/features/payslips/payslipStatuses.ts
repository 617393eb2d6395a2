import type { Translate } from '@/i18n/i18n';
import type { ThemeColors } from '@/theme';

/** Colour of everything that belongs to a payslip, whatever its status. */
export const PAYSLIP_GREEN = '#16A34A';

const STATUSES = {
  paid: { labelKey: 'payslips.paid', light: [PAYSLIP_GREEN, '#DCFCE7'], dark: ['success', 'successBg'] },
  pending: { labelKey: 'payslips.pending', light: ['#F59E0B', '#FEF3C7'], dark: ['warning', 'warningBg'] },
} as const;

/** How a payslip's status is written; one that the app does not know shows as the server sent it. */
export function lookOfStatus(status: string, colors: ThemeColors, t: Translate) {
  const known = STATUSES[status.toLowerCase() as keyof typeof STATUSES];
  if (!known) {
    return { label: status, color: colors.textSecondary, backgroundColor: colors.backgroundTertiary };
  }
  const [color, backgroundColor] = colors.isDark ? known.dark.map((name) => colors[name]) : known.light;
  return { label: t(known.labelKey), color, backgroundColor };
}
