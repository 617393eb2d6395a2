import Info from 'lucide-react-native/icons/info';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { BottomSheet, useSheetClearance } from '@/components/BottomSheet';
import { LoadingView } from '@/components/LoadingView';
import { SheetHeader } from '@/components/SheetHeader';
import { getLocalizedValue } from '@/i18n/localizedFields';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FlatList } from '@/platform/FlatList';
import { inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { DEFAULT_RULE_ICON_BG, RuleDefaultIcon } from './RuleDefaultIcon';
import { RuleItem } from './RuleItem';
import type { RuleDetail } from './rulesTypes';
import type { OpenedCategory } from './useRulesScreen';

const HEIGHT = '70%';

type RulesDetailModalProps = { opened?: OpenedCategory; onClose: () => void };

const renderRule = ({ item, index }: { item: RuleDetail; index: number }) => (
  <RuleItem rule={item} number={index + 1} />
);

/** The rules of one category. */
export const RulesDetailModal = ({ opened, onClose }: RulesDetailModalProps) => (
  // As high as most categories need while their rules are on the way, so that nothing jumps when they come.
  <BottomSheet
    visible={!!opened}
    height={opened && !opened.rules ? HEIGHT : undefined}
    maxHeight={HEIGHT}
    onClose={onClose}
  >
    {opened ? <CategoryContent {...opened} /> : null}
  </BottomSheet>
);

function CategoryContent({ category, rules }: OpenedCategory) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const paddingBottom = useSheetClearance();
  return (
    <>
      <SheetHeader
        mark={<RuleDefaultIcon backgroundColor={category.icon_bg_color} size={24} style={styles.icon} />}
        title={getLocalizedValue(category, 'title')}
      />
      {rules ? (
        <FlatList
          data={rules}
          renderItem={renderRule}
          contentContainerStyle={[styles.content, { paddingBottom }]}
          ListHeaderComponent={
            <AppText role="heading" look="heading">
              {t('rules.rulesGuidelines')}
            </AppText>
          }
          ListFooterComponent={
            <View style={styles.reminder}>
              <Info size={moderateScale(20)} color={inkOf(DEFAULT_RULE_ICON_BG, colors)} />
              <AppText look="body" style={styles.reminderText}>
                {t('rules.followMessage')}
              </AppText>
            </View>
          }
        />
      ) : (
        <LoadingView color={DEFAULT_RULE_ICON_BG} />
      )}
    </>
  );
}

const createStyles = styleFactory((colors) => ({
  icon: { width: moderateScale(48), height: moderateScale(48) },
  content: { padding: Spacing.md },
  reminder: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: Spacing.md,
    padding: 12,
    borderRadius: Radius.md,
    backgroundColor: `${DEFAULT_RULE_ICON_BG}15`,
  },
  reminderText: { flex: 1, color: inkOf(DEFAULT_RULE_ICON_BG, colors) },
}));
