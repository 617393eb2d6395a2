import ScrollText from 'lucide-react-native/icons/scroll-text';
import { useCallback } from 'react';
import { useSheetClearance } from '@/components/BottomSheet';
import { FailedLoad } from '@/components/FailedLoad';
import { LoadedList } from '@/components/LoadedList';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { isSameId } from '@/core/session/ids';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, useTheme } from '@/theme';
import { RuleCategoryCard } from './RuleCategoryCard';
import { DEFAULT_RULE_ICON_BG } from './RuleDefaultIcon';
import { RulesDetailModal } from './RulesDetailModal';
import { RULES_PORTALS, type RulesPortal } from './rulesPortals';
import type { RuleCategory } from './rulesTypes';
import { useRulesScreen } from './useRulesScreen';

/** The school's rules, category by category. */
function SchoolRules({ portal }: { portal: RulesPortal }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const paddingBottom = useSheetClearance();
  const { load, opened, awaitedId, openCategory, closeCategory } = useRulesScreen(portal);
  const renderCategory = useCallback(
    ({ item }: { item: RuleCategory }) => (
      <RuleCategoryCard category={item} isAwaited={isSameId(item.id, awaitedId)} onPress={openCategory} />
    ),
    [awaitedId, openCategory],
  );
  return (
    <Screen>
      <ScreenHeader title={t('rules.title')} />
      {load.hasFailed && load.status !== 'loading' ? (
        <FailedLoad isExplained text={load.reason || t(portal.failedText)} onRetry={load.reload} />
      ) : (
        <LoadedList
          load={load}
          renderItem={renderCategory}
          contentContainerStyle={{ paddingBottom }}
          loadingText={t('rules.loading')}
          emptyText={portal.emptyText && t(portal.emptyText)}
          emptyIcon={<ScrollText size={moderateScale(48)} color={colors.textMuted} />}
          color={DEFAULT_RULE_ICON_BG}
        />
      )}
      <RulesDetailModal opened={opened} onClose={closeCategory} />
    </Screen>
  );
}

export const RulesScreen = () => <SchoolRules portal={RULES_PORTALS.family} />;
export const StaffRulesScreen = () => <SchoolRules portal={RULES_PORTALS.staff} />;
export const AdminRulesScreen = () => <SchoolRules portal={RULES_PORTALS.admin} />;
