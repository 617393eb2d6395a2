import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ExplainedError } from '@/core/http/apiErrors';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { previewsOf } from './ruleDetails';
import type { RulesPortal } from './rulesPortals';
import type { RuleCategory, RuleDetail } from './rulesTypes';

/** The category that was tapped last; its rules are missing while they are on their way. */
export type OpenedCategory = { category: RuleCategory; rules?: RuleDetail[] };

export function useRulesScreen(portal: RulesPortal) {
  const { t, language } = useAppTranslation();
  const [explanation, setExplanation] = useState('');
  const [opened, setOpened] = useState<OpenedCategory>();
  const closeCategory = useCallback(() => setOpened(undefined), []);

  const load = useKeyedLoad(`in ${language}`, portal.getCategories, {
    onFailure: (error) => setExplanation(error instanceof ExplainedError ? error.message : ''),
  });

  const openCategory = useCallback(
    async (category: RuleCategory) => {
      const tapped: OpenedCategory = { category };
      setOpened(tapped);
      // Nobody is told when the rules cannot be had: a few of them came with the list.
      const detail = await portal.getDetail(category).catch(() => undefined);
      const rules = portal.readRules(detail?.rules);
      const previews = previewsOf(category).map((text) => ({ title: '', description: text }));
      const filled = { category: { ...category, ...detail }, rules: rules.length > 0 ? rules : previews };
      // Another one may have been tapped meanwhile, or this one closed.
      setOpened((last) => (last === tapped ? filled : last));
    },
    [portal],
  );

  // Rules that arrive late must not open over the screen to which the user has gone on.
  useFocusEffect(useCallback(() => closeCategory, [closeCategory]));

  const isShown = portal.opensAtOnce || !!opened?.rules;
  return {
    /** A failed load takes the place of the list, so that its reason can be read. */
    load: load.hasFailed ? { ...load, data: undefined } : load,
    failedText: explanation || t(portal.failedText),
    opened: isShown ? opened : undefined,
    awaitedId: isShown ? undefined : opened?.category.id,
    openCategory,
    closeCategory,
  };
}
