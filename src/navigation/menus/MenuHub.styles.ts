import { Spacing, styleFactory } from '@/theme';

export const createStyles = styleFactory((colors) => ({
  // Shows behind the header while the list is pulled down.
  screen: { flex: 1, backgroundColor: colors.primary },
  body: { flex: 1, backgroundColor: colors.background },
  content: { paddingTop: Spacing.lg },
  section: { paddingHorizontal: Spacing.md, marginBottom: Spacing.lg },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.sm },
}));
