import { FontFamily, moderateScale, Radius, Shadows, Spacing, styleFactory, type ThemeColors } from '@/theme';

/** The amber of a request, dark enough to be read on a light card. */
export const requestColor = ({ isDark }: ThemeColors) => (isDark ? '#F59E0B' : '#B45309');

export const createStyles = styleFactory((colors) => ({
  card: {
    flexDirection: 'row',
    gap: 12,
    marginBottom: 12,
    padding: 14,
    borderWidth: 1,
    borderColor: colors.cardBorder,
    borderRadius: Radius.md,
    backgroundColor: colors.surface,
    ...Shadows.level1,
    shadowOpacity: 0.06,
    elevation: 2,
  },
  newCard: { backgroundColor: colors.isDark ? '#3D3520' : '#FFFBEB' },
  requestCard: { ...Shadows.level3 },
  pressed: { opacity: 0.7 },
  disc: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
  },
  texts: { flex: 1, gap: 4 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  title: {
    flexShrink: 1,
    color: colors.textPrimary,
    fontFamily: FontFamily.sfProText.bold,
    fontSize: moderateScale(13),
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: '#EF4444' },
  message: { color: colors.textSecondary, fontFamily: FontFamily.sfProText.regular, fontSize: moderateScale(13) },
  age: { color: colors.textSecondary, fontFamily: FontFamily.sfProText.regular, fontSize: moderateScale(11) },
  hint: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  hintText: { color: requestColor(colors), fontFamily: FontFamily.sfProText.bold, fontSize: moderateScale(11) },
}));
