import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { readMark } from './marks';

type MarkPillProps = {
  status: string;
  /** Stands where the status is no mark, in place of "Unknown". */
  otherwise?: string;
};

/** A person's mark, in a word. */
export function MarkPill({ status, otherwise }: MarkPillProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const mark = readMark(status);
  return mark ? (
    <StatusPill label={t(mark.labelKey)} color={colors[mark.color]} />
  ) : (
    <StatusPill label={otherwise || t('common.unknown')} color={colors.neutral500} />
  );
}
