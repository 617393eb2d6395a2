import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { memo } from 'react';
import { ActivityIndicator, Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { getLocalizedValue } from '@/i18n/localizedFields';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, inkOf, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import { DEFAULT_RULE_ICON_BG, RuleDefaultIcon } from './RuleDefaultIcon';
import type { RuleCategory } from './rulesTypes';

const PREVIEWS = 2;

type RuleCategoryCardProps = {
  category: RuleCategory;
  /** Its rules are on their way. */
  isAwaited: boolean;
  onPress: (category: RuleCategory) => void;
};

/** What a category is about, in short. */
export const RuleCategoryCard = memo(function RuleCategoryCard(props: RuleCategoryCardProps) {
  const { category, isAwaited, onPress } = props;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { rules_count: count } = category;
  const title = getLocalizedValue(category, 'title');
  const previews = [...new Set(category.preview_rules)].slice(0, PREVIEWS);
  const open = () => onPress(category);

  return (
    <Card style={styles.card}>
      <Pressable
        role="button"
        aria-label={`${title} ${t('rules.category')}`}
        aria-busy={isAwaited}
        onPress={open}
        style={({ pressed }) => [styles.main, pressed && styles.pressed]}
      >
        <View style={styles.header}>
          <RuleDefaultIcon backgroundColor={category.icon_bg_color} />
          <View style={styles.texts}>
            <AppText style={styles.title}>{title}</AppText>
            {count === undefined ? null : <AppText look="detail">{`${count} rules`}</AppText>}
          </View>
          <View style={styles.end}>
            {isAwaited ? (
              <ActivityIndicator size="small" color={DEFAULT_RULE_ICON_BG} />
            ) : (
              <ChevronRight size={moderateScale(20)} color={colors.textMuted} />
            )}
          </View>
        </View>
        {previews.length > 0 ? (
          <View style={styles.previews}>
            {previews.map((text) => (
              <AppText key={text} look="body" numberOfLines={1}>{`• ${text}`}</AppText>
            ))}
          </View>
        ) : null}
      </Pressable>
      <Pressable
        role="button"
        aria-label={`${title}: ${t('rules.viewAll')}`}
        onPress={open}
        style={({ pressed }) => [styles.link, pressed && styles.pressed]}
      >
        <AppText look="label" style={{ color: inkOf(DEFAULT_RULE_ICON_BG, colors) }}>
          {t('rules.viewAll')}
        </AppText>
      </Pressable>
    </Card>
  );
});

const createStyles = styleFactory((colors) => ({
  card: { padding: 0, overflow: 'hidden' },
  main: { gap: 12, padding: Spacing.md },
  pressed: { backgroundColor: colors.backgroundTertiary },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
  title: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.lg) },
  end: { width: moderateScale(20), alignItems: 'center' },
  previews: { gap: Spacing.xs },
  link: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: Spacing.md,
    paddingVertical: Spacing.sm,
    borderTopWidth: 1,
    borderTopColor: colors.border,
  },
}));
