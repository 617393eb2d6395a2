import { isCancel } from 'axios';
import { ExplainedError, serverMessageOf } from '@/core/http/apiErrors';
import type { Translate } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';

export const tellSent = (message: string | undefined, textKey: string, t: Translate) =>
  showAlert(t('reportCard.sendToAdmin'), message ?? t(textKey));

/** The server's own words count only where it has read the report. Nobody is told of an ended session's requests. */
export function tellNotSent(error: unknown, t: Translate) {
  if (isCancel(error)) return;
  const words = error instanceof ExplainedError ? serverMessageOf(error) : '';
  showAlert(t('reportCard.submitFailedTitle'), words || t('reportCard.submitFailedMessage'));
}
