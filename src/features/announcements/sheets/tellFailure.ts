import { isCancel } from 'axios';
import { ExplainedError } from '@/core/http/apiErrors';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';

/** Nobody is told of what failed because the session has ended. */
export function tellFailure(error: unknown, textKey: string) {
  if (!isCancel(error)) showAlert(i18n.t('common.error'), i18n.t(textKey));
}

/** For marks and answers that the server may refuse with a reason. */
export function tellRefusal(error: unknown, textKey: string) {
  const reason = error instanceof ExplainedError ? error.message : '';
  if (reason) showAlert(i18n.t('common.error'), reason);
  else tellFailure(error, textKey);
}
