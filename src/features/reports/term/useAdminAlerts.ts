import { isCancel } from 'axios';
import { useCallback, useRef } from 'react';
import { showFailure } from '@/components/showFailure';
import { useNameIfLeft } from '@/components/useNameIfLeft';
import { ArrivedEarlier, ExplainedError, NoAnswer } from '@/core/http/apiErrors';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';

/** Tells what has become of a report that was sent to the office. `title` is what its page is called. */
export function useAdminAlerts(title: string) {
  const { t } = useAppTranslation();
  const nameIfLeft = useNameIfLeft();
  const nameReport = useCallback((text: string) => nameIfLeft(text, title), [nameIfLeft, title]);
  const isTelling = useRef(false);
  return {
    tellSent: (message: string | undefined, textKey: string) =>
      showAlert(t('reportCard.sendToAdmin'), nameReport(message || t(textKey))),
    /** Tells that what was typed gives way. It is forgotten `onRead`, and not before: the phone may end the app. */
    tellKept: useCallback(
      (text: string, onRead: () => void, titleKey = 'reportCard.sendToAdmin') => {
        if (isTelling.current) return;
        isTelling.current = true;
        const read = () => {
          isTelling.current = false;
          onRead();
        };
        showAlert(t(titleKey), nameReport(text), [{ text: t('common.ok'), onPress: read }], { cancelable: false });
      },
      [t, nameReport],
    ),
    /** The server's own words count only where it has read the report. */
    tellNotSent(error: unknown) {
      const hasFailed = !isCancel(error) && !(error instanceof NoAnswer) && !(error instanceof ArrivedEarlier);
      if (!hasFailed) return showFailure(error, 'reportCard.submitFailedMessage', nameReport);
      const words = error instanceof ExplainedError ? error.message : '';
      showAlert(t('reportCard.submitFailedTitle'), nameReport(words || t('reportCard.submitFailedMessage')));
    },
  };
}
