import type { ReactNode } from 'react';
import { Touchable } from '@/components/Touchable';
import { Radius, styleFactory, useTheme } from '@/theme';

export const HOLD_MS = 500;

type BubbleProps = {
  isOwn: boolean;
  /** What it says, for those who listen. */
  label: string;
  onHold: () => void;
  children: ReactNode;
};

/** Holds what somebody has written or attached. Its corner points to them. */
export function Bubble({ isOwn, label, onHold, children }: BubbleProps) {
  const styles = createStyles(useTheme().colors);
  return (
    <Touchable
      aria-label={label}
      delayLongPress={HOLD_MS}
      onLongPress={onHold}
      style={[styles.bubble, isOwn && styles.own]}
    >
      {children}
    </Touchable>
  );
}

const createStyles = styleFactory((colors) => ({
  bubble: {
    maxWidth: '100%',
    gap: 6,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: Radius.lg,
    borderTopLeftRadius: Radius.xs,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.isDark ? colors.surfaceElevated : colors.cardBackground,
  },
  own: {
    borderTopLeftRadius: Radius.lg,
    borderTopRightRadius: Radius.xs,
    borderColor: colors.primaryDark,
    backgroundColor: colors.primaryDark,
  },
}));
