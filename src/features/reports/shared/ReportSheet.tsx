import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BottomSheet } from '@/components/BottomSheet';
import { HEADER_BUTTON_SIZE } from '@/components/HeaderButton';
import { SheetHeader } from '@/components/SheetHeader';
import type { FormSheetProps } from '@/components/useFormSheet';
import { useIsTight } from '@/components/useIsTight';
import { Spacing } from '@/theme';

/** The height of a screen's bar below the system's, and some room. */
const TOP = Spacing.sm + HEADER_BUTTON_SIZE + 12 + 16;

type ReportSheetProps = Pick<FormSheetProps, 'visible' | 'onClose' | 'onCancel'> & {
  title: string;
  children: ReactNode;
};

/**
 * The sheet in which a teacher fills a report in; it leaves only the screen's bar in sight. A tap beside it may be a slip:
 * only its button throws away what was entered.
 */
export function ReportSheet({ visible, title, children, onClose, onCancel }: ReportSheetProps) {
  const { top } = useSafeAreaInsets();
  // With the keyboard up, there would be room for a single row.
  const room = useIsTight() ? Spacing.md : TOP;
  const header = <SheetHeader title={title} onClose={onCancel} />;
  return (
    <BottomSheet isResumed visible={visible} onClose={onClose} top={top + room} hasCloseButton header={header}>
      {children}
    </BottomSheet>
  );
}
