import { formatMmk } from '@/components/formatMmk';
import { SaveButton } from '@/components/SaveButton';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { ACCENT_SURFACE } from '../accent';

type PayNowBarProps = { total: number; isSending: boolean; disabled: boolean; onPress: () => void };

export function PayNowBar({ total, isSending, disabled, onPress }: PayNowBarProps) {
  const { t } = useAppTranslation();
  return (
    <SaveButton
      label={`${t('payment.payNow')} • ${formatMmk(total)}`}
      description={`${t('payment.payNow')} ${formatMmk(total)}`}
      color={ACCENT_SURFACE}
      loading={isSending}
      disabled={disabled}
      onPress={onPress}
    />
  );
}
