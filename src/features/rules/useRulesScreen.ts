import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { fillGaps } from '@/core/http/fillGaps';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { RulesPortal } from './rulesPortals';
import type { RuleCategory, RuleDetail } from './rulesTypes';

/** The category that was tapped last; its rules are missing while they are on their way. */
export type OpenedCategory = { category: RuleCategory; rules?: RuleDetail[] };

export function useRulesScreen(portal: RulesPortal) {
  const { language } = useAppTranslation();
  const load = useKeyedLoad(`in ${language}`, portal.getCategories, { givesOnlyNewest: true });
  const [opened, setOpened] = useState<OpenedCategory>();
  const closeCategory = useCallback(() => setOpened(undefined), []);

  const openCategory = useCallback(
    async (category: RuleCategory) => {
      const tapped: OpenedCategory = { category };
      setOpened(tapped);
      // Nobody is told when the rules cannot be had: a few of them came with the list.
      const detail = await portal.getDetail(category).catch(() => category);
      const rules = portal.readRules(detail.rules);
      const previews = category.preview_rules.map((text) => ({ title: '', description: text }));
      const filled = { category: fillGaps(detail, category), rules: rules.length > 0 ? rules : previews };
      // Another one may have been tapped meanwhile, or this one closed.
      setOpened((last) => (last === tapped ? filled : last));
    },
    [portal],
  );

  // Rules that arrive late must not open over the screen to which the user has gone on.
  useFocusEffect(useCallback(() => closeCategory, [closeCategory]));

  const isShown = portal.opensAtOnce || !!opened?.rules;
  return {
    load,
    opened: isShown ? opened : undefined,
    awaitedId: isShown ? undefined : opened?.category.id,
    openCategory,
    closeCategory,
  };
}
