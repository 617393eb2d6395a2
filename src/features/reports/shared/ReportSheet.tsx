import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BottomSheet } from '@/components/BottomSheet';
import { HEADER_BUTTON_SIZE } from '@/components/HeaderButton';
import { SheetHeader } from '@/components/SheetHeader';
import { Spacing } from '@/theme';

/** The height of a screen's bar below the system's, and some room. */
const TOP = Spacing.sm + HEADER_BUTTON_SIZE + 12 + 16;

type ReportSheetProps = { visible: boolean; title: string; onClose: () => void; children: ReactNode };

/**
 * The sheet in which a teacher fills a report in; it leaves only the screen's bar in sight. What was typed must be kept
 * outside: the sheet makes way for other screens, such as those of a notification.
 */
export function ReportSheet({ visible, title, children, onClose }: ReportSheetProps) {
  const { top } = useSafeAreaInsets();
  const header = <SheetHeader title={title} onClose={onClose} />;
  return (
    <BottomSheet isResumed visible={visible} onClose={onClose} top={top + TOP} hasCloseButton header={header}>
      {children}
    </BottomSheet>
  );
}
