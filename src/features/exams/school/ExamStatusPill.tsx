import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { examStatusColor, examWord } from '../examRules';

export function ExamStatusPill({ status }: { status: string }) {
  const { t } = useAppTranslation();
  return status ? <StatusPill label={examWord(status, t)} color={examStatusColor(status)} /> : null;
}
