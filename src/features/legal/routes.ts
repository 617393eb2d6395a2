import { comingSoon } from '@/navigation/comingSoon';
import { defineRoutes } from '@/navigation/defineRoutes';

export type LegalParams = {
  PrivacyPolicy: undefined;
  TermsAndConditions: undefined;
  UserManualGuide: undefined;
};

export const legalRoutes = defineRoutes<LegalParams>({
  PrivacyPolicy: comingSoon('settings.privacyPolicy'),
  TermsAndConditions: comingSoon('settings.termsAndConditions'),
  UserManualGuide: comingSoon('settings.userManualGuide'),
});
