import { Fragment } from 'react';
import { View } from 'react-native';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';
import { Card } from './Card';
import type { MarkKind } from './markKind';

type CountsCardProps<Name extends string> = {
  marks: readonly MarkKind<Name>[];
  /** None while they are not known. */
  counts?: Record<Name, number | string>;
};

/** How many people have each mark, side by side. */
export function CountsCard<Name extends string>({ marks, counts }: CountsCardProps<Name>) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <Card style={styles.card}>
      {marks.map(({ name, labelKey, color, Icon }, index) => (
        <Fragment key={name}>
          {index > 0 ? <View style={styles.divider} /> : null}
          <View style={styles.column} accessible aria-label={`${t(labelKey)}: ${counts?.[name] ?? '-'}`}>
            <View style={[styles.ring, { borderColor: colors[color] }]}>
              <Icon size={moderateScale(18)} color={colors[color]} />
            </View>
            <AppText style={styles.count}>{counts?.[name] ?? '-'}</AppText>
            <AppText look="detail" style={styles.label}>
              {t(labelKey)}
            </AppText>
          </View>
        </Fragment>
      ))}
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { flexDirection: 'row', paddingHorizontal: 0 },
  column: { flex: 1, alignItems: 'center', gap: Spacing.xs, paddingHorizontal: Spacing.xs },
  divider: { width: 1, marginVertical: Spacing.xs, backgroundColor: colors.border },
  ring: {
    width: moderateScale(36),
    height: moderateScale(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    borderWidth: 2,
  },
  count: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.xl) },
  label: { textAlign: 'center' },
}));
