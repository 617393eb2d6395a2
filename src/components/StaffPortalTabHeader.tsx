import type { ReactNode } from 'react';
import { TeacherColors } from '@/theme';
import { HeaderNotificationBell } from './HeaderNotificationBell';
import { TabHeaderBar } from './TabHeaderBar';

type StaffPortalTabHeaderProps = {
  title: string;
  backgroundColor?: string;
  /** Stands before the bell. */
  trailingAction?: ReactNode;
};

/** The bar above a tab of the staff portal. */
export const StaffPortalTabHeader = ({
  title,
  backgroundColor = TeacherColors.headerBackground,
  trailingAction,
}: StaffPortalTabHeaderProps) => (
  <TabHeaderBar title={title} backgroundColor={backgroundColor}>
    {trailingAction}
    <HeaderNotificationBell role="staff" size={18} />
  </TabHeaderBar>
);
