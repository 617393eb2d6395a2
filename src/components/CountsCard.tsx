import { Fragment } from 'react';
import { View } from 'react-native';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';
import type { MarkKind } from './markKind';

type CountsCardProps<Name extends string> = {
  marks: MarkKind<Name>[];
  /** A text stands for a number that is not known yet. */
  counts: Record<Name, number | string>;
  borderColor?: string;
};

/** How many people have each mark, side by side. */
export function CountsCard<Name extends string>({ marks, counts, borderColor }: CountsCardProps<Name>) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <View style={[styles.card, borderColor ? { borderColor } : null]}>
      {marks.map(({ name, labelKey, color, Icon }, index) => (
        <Fragment key={name}>
          {index > 0 ? <View style={styles.divider} /> : null}
          <View style={styles.column} accessible aria-label={`${t(labelKey)}: ${counts[name]}`}>
            <View style={[styles.ring, { borderColor: color }]}>
              <Icon size={moderateScale(18)} color={color} />
            </View>
            <AppText style={styles.count}>{String(counts[name])}</AppText>
            <AppText style={styles.label}>{t(labelKey)}</AppText>
          </View>
        </Fragment>
      ))}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  card: {
    flexDirection: 'row',
    paddingVertical: moderateScale(Spacing.md),
    borderRadius: moderateScale(Radius.lg),
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  column: { flex: 1, alignItems: 'center', gap: 4, paddingHorizontal: 4 },
  divider: { width: 1, marginVertical: 4, backgroundColor: colors.border },
  ring: {
    width: moderateScale(36),
    height: moderateScale(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    borderWidth: 2,
  },
  count: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.xl) },
  label: {
    color: colors.textSecondary,
    fontFamily: FontFamily.regular,
    fontSize: moderateScale(FontSize.sm),
    textAlign: 'center',
  },
}));
