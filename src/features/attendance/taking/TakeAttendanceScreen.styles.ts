import { Spacing, styleFactory } from '@/theme';

export const createStyles = styleFactory((colors) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  body: { flex: 1 },
  frozen: { pointerEvents: 'none' },
  header: { gap: Spacing.md, marginBottom: Spacing.sm },
}));
