import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { examStatusColor, examWord } from '../examRules';
import type { ExamStatus } from '../examTypes';

export function ExamStatusPill({ status }: { status?: ExamStatus }) {
  const { t } = useAppTranslation();
  return status ? <StatusPill label={examWord(status, t)} color={examStatusColor(status)} /> : null;
}
