import { ScrollView, StyleSheet } from 'react-native';
import { BottomSheet, useSheetClearance } from '@/components/BottomSheet';
import { FailedLoad } from '@/components/FailedLoad';
import { LoadingView } from '@/components/LoadingView';
import { SheetHeader } from '@/components/SheetHeader';
import { StatusPill } from '@/components/StatusPill';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, Spacing, useTheme } from '@/theme';
import { PayslipBreakdown } from './PayslipBreakdown';
import { PayslipSection } from './PayslipSection';
import { PayslipTile } from './PayslipTile';
import type { PayslipPortal } from './payslipPortals';
import { periodOf, textOrNone } from './payslipRules';
import { lookOfStatus, PAYSLIP_GREEN } from './payslipStatuses';
import type { Payslip, PayslipDetail } from './payslipTypes';

type PayslipDrawerProps = {
  payslip?: Payslip;
  detail: KeyedLoad<PayslipDetail>;
  portal: PayslipPortal;
  onClose: () => void;
};

/** All about one payment. */
export const PayslipDrawer = ({ payslip, ...rest }: PayslipDrawerProps) => (
  <BottomSheet visible={!!payslip} height="85%" hasCloseButton onClose={rest.onClose}>
    {payslip ? <OpenPayslip payslip={payslip} {...rest} /> : null}
  </BottomSheet>
);

function OpenPayslip({ payslip, detail, portal, onClose }: PayslipDrawerProps & { payslip: Payslip }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const paddingBottom = useSheetClearance();
  const status = lookOfStatus(payslip.status, colors, t);
  const paid = lookOfStatus('paid', colors, t);

  const renderContent = () => {
    if (detail.data) return <PayslipBreakdown detail={detail.data} portal={portal} />;
    if (detail.status === 'loading') return <LoadingView color={PAYSLIP_GREEN} />;
    return (
      <>
        <PayslipSection
          rows={[
            { labelKey: 'payslips.payPeriod', value: periodOf(payslip) },
            { labelKey: 'payslips.status', value: textOrNone(status.label), color: inkOf(status.color, colors) },
          ]}
        />
        {detail.hasFailed ? <FailedLoad isSmall text={t('payslips.detailLoadFailed')} onRetry={detail.reload} /> : null}
      </>
    );
  };
  return (
    <>
      <SheetHeader
        mark={<PayslipTile color={PAYSLIP_GREEN} backgroundColor={paid.backgroundColor} />}
        title={detail.data?.period || periodOf(payslip)}
        onClose={onClose}
      >
        {status.label ? <StatusPill {...status} style={styles.status} /> : null}
      </SheetHeader>
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom }]}>{renderContent()}</ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  status: { alignSelf: 'flex-start' },
  content: { flexGrow: 1, gap: Spacing.md, padding: Spacing.md },
});
