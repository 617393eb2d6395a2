import { FontFamily, FontSize, moderateScale, Spacing, styleFactory } from '@/theme';

/** The screens with a roster look alike. */
export const createStyles = styleFactory((colors) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  /** Date, counts and search, above the people. */
  top: { gap: moderateScale(12), marginBottom: Spacing.xs },
  fixedTop: { padding: Spacing.md, paddingBottom: 0 },
  heading: {
    marginTop: Spacing.xs,
    color: colors.textPrimary,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.md),
  },
}));
