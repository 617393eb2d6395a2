import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { DEFAULT_RULE_ICON_BG } from './RuleDefaultIcon';
import type { RuleDetail } from './rulesTypes';

/** One rule in full, with its number in the category. */
export const RuleItem = memo(function RuleItem({ rule, number }: { rule: RuleDetail; number: number }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View style={styles.row}>
      <View style={styles.badge}>
        <AppText style={styles.number}>{number}</AppText>
      </View>
      <View style={styles.texts}>
        {rule.title ? <AppText style={styles.title}>{rule.title}</AppText> : null}
        {rule.description ? (
          <AppText look="body" style={styles.description}>
            {rule.description}
          </AppText>
        ) : null}
        {rule.severity === 'high' ? (
          <StatusPill
            Icon={TriangleAlert}
            label={t('rules.highPriority')}
            color={colors.warning}
            backgroundColor={`${colors.warning}15`}
            style={styles.pill}
          />
        ) : null}
      </View>
    </View>
  );
});

const createStyles = styleFactory((colors) => ({
  row: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 14,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  badge: {
    minWidth: moderateScale(28),
    height: moderateScale(28),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: `${DEFAULT_RULE_ICON_BG}15`,
  },
  number: {
    color: inkOf(DEFAULT_RULE_ICON_BG, colors),
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.sm),
  },
  texts: { flex: 1, gap: Spacing.xs, paddingTop: 4 },
  title: {
    color: colors.textPrimary,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.base),
    lineHeight: moderateScale(20),
  },
  description: { lineHeight: moderateScale(22) },
  pill: { alignSelf: 'flex-start', marginTop: Spacing.xs },
}));
