import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { SchoolInfoPortal } from './schoolInfoPortals';

export function useSchoolInfoScreen({ loadsWithLanguage, getSchoolInfo }: SchoolInfoPortal) {
  const { language } = useAppTranslation();
  const key = loadsWithLanguage ? `in ${language}` : 'in every language';
  return useKeyedLoad(key, getSchoolInfo, { givesOnlyNewest: true });
}
