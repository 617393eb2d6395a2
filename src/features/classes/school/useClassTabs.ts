import { useState } from 'react';
import type { ClassesParams } from '../routes';
import type { ClassPortal } from './classPortals';
import { CLASS_TABS, type ClassTab } from './classTabs';

type Shown = { params: ClassesParams['ClassDetail']; tab: ClassTab; visits: Partial<Record<ClassTab, number>> };

const withVisit = ({ visits, params }: Omit<Shown, 'tab'>, tab: ClassTab): Shown => ({
  params,
  tab,
  visits: { ...visits, [tab]: (visits[tab] ?? 0) + 1 },
});

/** Which tab of a class is shown, and how often each has been. */
export function useClassTabs(params: ClassesParams['ClassDetail'], { loadsOnEachVisit }: ClassPortal) {
  const firstTab = CLASS_TABS.find(({ id }) => id === params?.initialTab)?.id ?? 'Students';
  const [shown, setShown] = useState(() => withVisit({ params, visits: {} }, firstTab));
  // A notification about the class that is open already brings new parameters.
  if (params !== shown.params) setShown(withVisit({ params, visits: shown.visits }, firstTab));

  return {
    tab: shown.tab,
    showTab: (tab: ClassTab) => setShown((last) => (last.tab === tab ? last : withVisit(last, tab))),
    visitOf: (tab: ClassTab) => (loadsOnEachVisit ? (shown.visits[tab] ?? 0) : 1),
  };
}
