import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory } from '@/theme';

export const createStyles = styleFactory((colors) => ({
  card: {
    gap: 12,
    padding: Spacing.md,
    borderRadius: Radius.lg,
    borderWidth: 1,
    borderColor: colors.cardBorder,
    backgroundColor: colors.cardBackground,
  },
  title: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.lg) },
  detail: { color: colors.textSecondary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.sm) },
  chip: {
    alignSelf: 'flex-start',
    overflow: 'hidden',
    paddingVertical: Spacing.xs,
    paddingHorizontal: 12,
    borderRadius: Radius.md,
    fontFamily: FontFamily.medium,
    fontSize: moderateScale(FontSize.sm),
  },
  atSchool: { color: '#166534', backgroundColor: '#DCFCE7' },
  notVerified: { color: '#991B1B', backgroundColor: '#FEE2E2' },
  locations: { gap: Spacing.sm },
  listTitle: {
    color: colors.textSecondary,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.sm),
    textTransform: 'uppercase',
  },
  times: { flexDirection: 'row', gap: 12 },
  timeBox: {
    flex: 1,
    alignItems: 'center',
    gap: 2,
    padding: 12,
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: colors.border,
  },
  time: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.md) },
}));
