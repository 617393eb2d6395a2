import { isCancel } from 'axios';
import { serverMessageOf } from '@/core/http/apiErrors';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';

/** Tells why something failed: in the server's words, else in those of the text. Nobody is told of an ended session's requests. */
export function showFailure(error: unknown, textKey: string) {
  if (!isCancel(error)) showAlert(i18n.t('common.error'), serverMessageOf(error) || i18n.t(textKey));
}
