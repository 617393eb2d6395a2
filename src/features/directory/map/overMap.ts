import { Shadows, type ThemeColors } from '@/theme';

/** The ground of all that lies over the map: it stands out by night as well. */
export const overMap = (colors: ThemeColors) => ({
  backgroundColor: colors.isDark ? colors.surfaceSecondary : colors.surface,
  ...Shadows.medium,
});
