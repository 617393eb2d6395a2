import { FontFamily, FontSize, moderateScale, Spacing, styleFactory } from '@/theme';

export const createStyles = styleFactory((colors) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  month: { paddingHorizontal: Spacing.md, paddingTop: Spacing.md, paddingBottom: Spacing.sm },
  list: { flexGrow: 1, padding: Spacing.md, paddingTop: Spacing.sm, gap: moderateScale(10) },
  heading: {
    marginTop: Spacing.md,
    color: colors.textPrimary,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.md),
  },
}));
