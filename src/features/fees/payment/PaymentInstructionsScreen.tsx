import { FailedLoad } from '@/components/FailedLoad';
import { LoadingView } from '@/components/LoadingView';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import type { FeesParams } from '../routes';
import { PaymentForm } from './PaymentForm';
import { usePaymentInstructionsScreen } from './usePaymentInstructionsScreen';

/** A guardian pays one invoice: transfers the money, photographs the receipt and sends it to the school. */
export function PaymentInstructionsScreen(props: ScreenProps<FeesParams, 'PaymentInstructions'>) {
  const { t } = useAppTranslation();
  const { navigation } = props;
  const { invoiceNumber, ready, isClosed, problem, retry } = usePaymentInstructionsScreen(props);
  // A notification may have led on to another screen meanwhile.
  const leave = () => navigation.isFocused() && navigation.canGoBack() && navigation.goBack();

  const renderBody = () => {
    if (ready) return <PaymentForm {...ready} onDone={leave} />;
    if (isClosed) return <FailedLoad text={t('payment.noLongerOpen')} isExplained />;
    return problem ? <FailedLoad text={problem} onRetry={retry} /> : <LoadingView text={t('payment.loading')} />;
  };
  return (
    <Screen>
      <ScreenHeader title={t('payment.title')} subtitle={invoiceNumber} />
      {renderBody()}
    </Screen>
  );
}
