import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';

type Words = { title: string; cancel: string; confirm: string };

/** Resolves to whether the user really means it. */
export const askToConfirm = (question: string, words?: Words) =>
  new Promise<boolean>((resolve) => {
    const { title, cancel, confirm } = words ?? {
      title: i18n.t('common.confirm'),
      cancel: i18n.t('common.cancel'),
      confirm: i18n.t('common.confirm'),
    };
    showAlert(title, question, [
      { text: cancel, style: 'cancel', onPress: () => resolve(false) },
      { text: confirm, onPress: () => resolve(true) },
    ]);
  });
