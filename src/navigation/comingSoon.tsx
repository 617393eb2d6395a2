import { AdminTabScreenHeader } from '@/components/AdminTabScreenHeader';
import { ScreenHeader } from '@/components/ScreenHeader';
import { StaffPortalTabHeader } from '@/components/StaffPortalTabHeader';
import { TabScreenHeader } from '@/components/TabScreenHeader';
import type { AppRole } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { ComingSoonScreen } from './ComingSoonScreen';

/** A route whose screen is still to be built: it says so under the name of the menu entry that leads there. */
export function comingSoon(titleKey: string, cardColor?: string) {
  // biome-ignore lint/correctness/noComponentHookFactories: made once for each route, when the routes are defined.
  const ComingSoonRoute = () => <ComingSoonScreen header={<ScreenHeader title={useAppTranslation().t(titleKey)} />} />;
  return { getComponent: () => ComingSoonRoute, cardColor };
}

/** Stands in for a tab that is still to be built, under the header of its role. */
export function ComingSoonTab({ role, titleKey }: { role: AppRole; titleKey: string }) {
  const title = useAppTranslation().t(titleKey);
  if (role === 'staff') return <ComingSoonScreen header={<StaffPortalTabHeader title={title} />} />;
  if (role === 'admin') return <ComingSoonScreen header={<AdminTabScreenHeader title={title} />} />;
  return <ComingSoonScreen header={<TabScreenHeader title={title} userRole={role} />} />;
}
