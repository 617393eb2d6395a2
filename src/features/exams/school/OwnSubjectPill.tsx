import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';

/** Marks the subject that the signed-in teacher teaches. */
export const OwnSubjectPill = () => <StatusPill label={useAppTranslation().t('screens.yourSubject')} color="#3B82F6" />;
