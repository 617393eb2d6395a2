import { Spacing, styleFactory, type ThemeColors } from '@/theme';
import { TAB_BAR_CLEARANCE } from '../tabs/tabBarSize';

export const createStyles = styleFactory((colors: ThemeColors) => ({
  // Shows behind the header while the list is pulled down.
  screen: { flex: 1, backgroundColor: colors.primary },
  body: { flex: 1, backgroundColor: colors.background },
  content: { paddingTop: Spacing.lg, paddingBottom: TAB_BAR_CLEARANCE },
  section: { paddingHorizontal: Spacing.md, marginBottom: Spacing.lg },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.sm },
}));
