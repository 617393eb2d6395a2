import { formatMmk } from '@/components/formatMmk';
import { SaveButton } from '@/components/SaveButton';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { ACCENT_SURFACE } from '../accent';

type PayNowBarProps = { total: number; isBusy: boolean; disabled: boolean; onPress: () => void };

export function PayNowBar({ total, isBusy, disabled, onPress }: PayNowBarProps) {
  const { t } = useAppTranslation();
  return (
    <SaveButton
      label={`${t('payment.payNow')} • ${formatMmk(total)}`}
      description={`${t('payment.payNow')} ${formatMmk(total)}`}
      color={ACCENT_SURFACE}
      loading={isBusy}
      disabled={disabled}
      onPress={onPress}
    />
  );
}
