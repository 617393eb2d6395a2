import { isCancel } from 'axios';
import { reasonOf } from '@/components/showFailure';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';

export const tell = (title: string, message = '', onClose?: () => void) =>
  showAlert(title, message, [{ text: i18n.t('common.ok'), style: 'cancel', onPress: onClose }]);

/** What is known of a failure, else the given text: what the client itself says of it helps nobody. */
export function tellFailure(error: unknown, text: string, onClose?: () => void) {
  if (!isCancel(error)) tell(i18n.t('common.error'), reasonOf(error) || text, onClose);
}
