import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { getSchoolInfo, SCHOOL_INFO_PORTALS, type SchoolInfoPortalName } from './schoolInfoPortals';

export function useSchoolInfoScreen(portalName: SchoolInfoPortalName) {
  const { language } = useAppTranslation();
  const portal = SCHOOL_INFO_PORTALS[portalName];
  const load = useKeyedLoad(portal.loadsWithLanguage ? String(language) : 'every language', () =>
    getSchoolInfo(portal),
  );
  return { ...load, portal };
}
