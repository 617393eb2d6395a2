import { defineRoutes } from '@/routing/defineRoutes';
import { LegalDocumentScreen } from './LegalDocumentScreen';
import { UserManualGuideScreen } from './UserManualGuideScreen';

export type LegalParams = {
  PrivacyPolicy: undefined;
  TermsAndConditions: undefined;
  /** Opened by notifications. */
  UserManualGuide: undefined;
};

export const legalRoutes = defineRoutes<LegalParams>({
  PrivacyPolicy: { getComponent: () => LegalDocumentScreen },
  TermsAndConditions: { getComponent: () => LegalDocumentScreen },
  UserManualGuide: { getComponent: () => UserManualGuideScreen },
});
