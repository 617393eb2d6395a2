import { FontFamily, moderateScale, Radius, Spacing, styleFactory } from '@/theme';

export const createStyles = styleFactory((colors) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 10,
    padding: 14,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.cardBorder,
    borderRadius: Radius.md,
    backgroundColor: colors.surface,
  },
  read: { opacity: 0.6 },
  urgentEdge: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 3, backgroundColor: '#EF4444' },
  pressed: { opacity: 0.7 },
  icon: {
    width: 40,
    height: 40,
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.sm + 2,
  },
  texts: { flex: 1, gap: 4 },
  // The age moves to a line of its own when the title needs all of this one.
  firstLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: Spacing.sm, rowGap: 2 },
  title: { flexGrow: 1, flexShrink: 1 },
  newTitle: { fontFamily: FontFamily.bold },
  message: { color: colors.textPrimary, fontSize: moderateScale(13) },
  chevron: { width: 20 },
  dot: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: colors.primary,
  },
}));
