import type { ComponentProps } from 'react';
import { ScreenHeader } from '@/components/ScreenHeader';
import { TeacherColors } from '@/theme';

/** The bar above the pages of the public directory. */
export const PublicHeader = (props: Omit<ComponentProps<typeof ScreenHeader>, 'backgroundColor'>) => (
  <ScreenHeader {...props} backgroundColor={TeacherColors.headerBackground} />
);
