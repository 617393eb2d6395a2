import ReceiptText from 'lucide-react-native/icons/receipt-text';
import { View } from 'react-native';
import { useSheetClearance } from '@/components/BottomSheet';
import { GradientHeader } from '@/components/GradientHeader';
import { LoadedList } from '@/components/LoadedList';
import { MonthStepper } from '@/components/MonthStepper';
import { Screen } from '@/components/Screen';
import { StaffPortalTabHeader } from '@/components/StaffPortalTabHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTabBarClearance } from '@/routing/tabBarSize';
import { moderateScale, Spacing, styleFactory, underWhite, useTheme } from '@/theme';
import { PayslipCard } from './PayslipCard';
import { PayslipDrawer } from './PayslipDrawer';
import { PAYSLIP_PORTALS, type PayslipPortal } from './payslipPortals';
import { shortMonth } from './payslipRules';
import { PAYSLIP_GREEN } from './payslipStatuses';
import type { Payslip } from './payslipTypes';
import { useOpenPayslip } from './useOpenPayslip';
import { usePayslipsScreen } from './usePayslipsScreen';

/** What a teacher or a member of the staff was paid, month by month. */
function PayslipsPage({ portal, isTab = false }: { portal: PayslipPortal; isTab?: boolean }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const clearance = { tab: useTabBarClearance(), page: useSheetClearance() };
  const { month, showMonth, load } = usePayslipsScreen(portal);
  const { payslip, openPayslip, closePayslip, detail } = useOpenPayslip(portal);

  const monthStepper = (
    <MonthStepper
      month={month}
      title={`${t(`payslips.months.${shortMonth(month.month)}`)} ${month.year}`}
      iconColor={PAYSLIP_GREEN}
      onMonthChange={showMonth}
    />
  );
  return (
    <Screen>
      {isTab ? (
        <StaffPortalTabHeader title={t('payslips.title')} />
      ) : (
        <>
          <GradientHeader title={t('payslips.title')} gradientColors={[underWhite('#22C55E'), PAYSLIP_GREEN]} />
          <View style={styles.fixed}>{monthStepper}</View>
        </>
      )}
      <LoadedList
        load={load}
        renderItem={({ item }: { item: Payslip }) => <PayslipCard payslip={item} onPress={openPayslip} />}
        ListHeaderComponent={isTab ? monthStepper : null}
        contentContainerStyle={{ paddingBottom: isTab ? clearance.tab : clearance.page }}
        loadingText={portal.loadingKey && t(portal.loadingKey)}
        emptyText={t('payslips.noPayslips')}
        emptyIcon={<ReceiptText size={moderateScale(48)} color={colors.textMuted} />}
        failedText={t('payslips.loadFailed')}
        color={PAYSLIP_GREEN}
      />
      <PayslipDrawer payslip={payslip} detail={detail} portal={portal} onClose={closePayslip} />
    </Screen>
  );
}

const createStyles = styleFactory(() => ({
  fixed: { paddingHorizontal: Spacing.md, paddingTop: Spacing.md },
}));

export const PayslipsScreen = () => <PayslipsPage portal={PAYSLIP_PORTALS.teacher} />;
export const StaffPayslipsScreen = () => <PayslipsPage portal={PAYSLIP_PORTALS.staff} />;
export const StaffPayslipsTab = () => <PayslipsPage portal={PAYSLIP_PORTALS.staff} isTab />;
