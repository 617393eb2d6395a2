import type { PickedFile } from '@/platform/formFileTypes';
import type { ColorName } from '@/theme';

/** By the names that the server knows. */
export const OWN_LEAVE_TYPES = {
  'Sick Leave': { labelKey: 'leave.sickLeave', color: 'announcementRed' },
  'Casual Leave': { labelKey: 'leave.casualLeave', color: 'announcementBlue' },
  'Emergency Leave': { labelKey: 'leave.emergencyLeave', color: 'statsPendingText' },
  Other: { labelKey: 'leave.other', color: 'success' },
} as const satisfies Record<string, { labelKey: string; color: ColorName }>;
export type OwnLeaveType = keyof typeof OWN_LEAVE_TYPES;

const UNKNOWN_TYPE = { labelKey: 'leave.other', color: 'textSecondary' } as const;

export const OWN_LEAVE_COLOR = '#F59E0B';

export const lookOfType = (type: string) => OWN_LEAVE_TYPES[type as OwnLeaveType] ?? UNKNOWN_TYPE;

/** What somebody asks for. */
export type OwnLeaveApplication = {
  type: OwnLeaveType;
  start_date: string;
  end_date: string;
  reason: string;
  attachment?: PickedFile;
};
