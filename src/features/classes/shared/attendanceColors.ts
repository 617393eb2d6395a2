import { CommonColors } from '@/theme';

type Scale = readonly [good: string, fair: string, poor: string];

/** The list and the sheet have their own colours for the same steps. */
export const LIST_SCALE: Scale = [CommonColors.success, '#F59E0B', '#DC2626'];
export const SHEET_SCALE: Scale = [CommonColors.success, CommonColors.warning, CommonColors.error];

export function attendanceColor(percentage: number | undefined, [good, fair, poor]: Scale) {
  // Nothing is known yet of somebody new.
  if (percentage === undefined) return CommonColors.neutral600;
  if (percentage >= 90) return good;
  return percentage >= 80 ? fair : poor;
}
