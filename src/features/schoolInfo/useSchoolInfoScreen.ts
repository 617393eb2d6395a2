import { useExplainedLoad } from '@/core/http/useExplainedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { SchoolInfoPortal } from './schoolInfoPortals';

export function useSchoolInfoScreen({ loadsWithLanguage, getSchoolInfo }: SchoolInfoPortal) {
  const { language } = useAppTranslation();
  const load = useExplainedLoad(loadsWithLanguage ? `in ${language}` : 'in every language', getSchoolInfo);
  return { ...load, failedText: load.reason || 'Failed to load school information' };
}
