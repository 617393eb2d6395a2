import { isCancel } from 'axios';
import { serverMessageOf } from '@/core/http/apiErrors';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';

export const tell = (title: string, message = '', onClose?: () => void) =>
  showAlert(title, message, [{ text: i18n.t('common.ok'), style: 'cancel', onPress: onClose }]);

/** In the server's words, else in the given ones: what the client itself says of a failure helps nobody. */
export function tellFailure(error: unknown, text: string, onClose?: () => void) {
  if (!isCancel(error)) tell(i18n.t('common.error'), serverMessageOf(error) || text, onClose);
}
