import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';

/** Says whether an exam marks itself, where the school says anything about it. */
export function GradingPill({ isAutoGraded }: { isAutoGraded?: boolean }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  if (isAutoGraded === undefined) return null;
  return isAutoGraded ? (
    <StatusPill label={t('exams.autoGraded')} color="#00BCD4" />
  ) : (
    <StatusPill label={t('exams.nonAuto')} color={colors.listIconPurple} />
  );
}
