import { isCancel } from 'axios';
import { ArrivedEarlier, NoAnswer, serverMessageOf } from '@/core/http/apiErrors';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';

/** The server's words, or what is known of something that was sent; else "". */
export function reasonOf(error: unknown) {
  if (error instanceof NoAnswer) return i18n.t('common.mayHaveArrived');
  if (error instanceof ArrivedEarlier)
    return i18n.t(error.isSingle ? 'common.changesNotSent' : 'common.arrivedEarlier');
  return serverMessageOf(error);
}

/**
 * Tells why something failed: its reason, else the text. Nobody is told of an ended session's requests. `complete` adds to
 * either, see `useNameIfLeft`.
 */
export function showFailure(error: unknown, textKey: string, complete = (text: string) => text) {
  if (!isCancel(error)) showAlert(i18n.t('common.error'), complete(reasonOf(error) || i18n.t(textKey)));
}
