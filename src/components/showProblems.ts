import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';

/** Names what keeps a form from being sent: it also stands under the fields, but these may be out of sight. */
export const showProblems = (textScope: string, problems: string[]) =>
  showAlert(i18n.t(`${textScope}.error`), `${i18n.t(`${textScope}.fixErrors`)}\n\n${problems.join('\n')}`);
