import { isCancel } from 'axios';
import { showFailure } from '@/components/showFailure';
import { ArrivedEarlier, ExplainedError, NoAnswer, plainText } from '@/core/http/apiErrors';
import type { Translate } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';

export const tellSent = (message: string | undefined, textKey: string, t: Translate, more = '') =>
  showAlert(t('reportCard.sendToAdmin'), [plainText(message) || t(textKey), more].filter(Boolean).join('\n\n'));

/** The server's own words count only where it has read the report. */
export function tellNotSent(error: unknown, t: Translate) {
  const hasFailed = !isCancel(error) && !(error instanceof NoAnswer) && !(error instanceof ArrivedEarlier);
  if (!hasFailed) return showFailure(error, 'reportCard.submitFailedMessage');
  const words = error instanceof ExplainedError ? error.message : '';
  showAlert(t('reportCard.submitFailedTitle'), words || t('reportCard.submitFailedMessage'));
}
