import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BottomSheet } from '@/components/BottomSheet';
import { HEADER_BUTTON_SIZE } from '@/components/HeaderButton';
import { SheetHeader } from '@/components/SheetHeader';
import { Spacing } from '@/theme';

/** The height of a screen's bar below the system's, and some room. */
const TOP = Spacing.sm + HEADER_BUTTON_SIZE + 12 + 16;

type ReportSheetProps = { visible: boolean; title: string; onClose: () => void; children: ReactNode };

/** The sheet in which a teacher fills a report in; it leaves only the screen's bar in sight. */
export function ReportSheet({ title, children, ...sheet }: ReportSheetProps) {
  const { top } = useSafeAreaInsets();
  const header = <SheetHeader title={title} onClose={sheet.onClose} />;
  return (
    <BottomSheet {...sheet} top={top + TOP} hasCloseButton header={header}>
      {children}
    </BottomSheet>
  );
}
