import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import { PayslipSection } from './PayslipSection';
import type { PayslipPortal } from './payslipPortals';
import { textOrNone, writeAmount } from './payslipRules';
import { PAYSLIP_GREEN } from './payslipStatuses';
import type { PayslipDetail } from './payslipTypes';

type PayslipBreakdownProps = { detail: PayslipDetail; portal: PayslipPortal };

/** What a payment is made of. */
export function PayslipBreakdown({ detail, portal }: PayslipBreakdownProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { employee, attendance, earnings, payment_info } = detail;
  const paymentRows = payment_info ? portal.getPaymentRows(payment_info) : [];
  const notes = [detail.remark, detail.notes].filter(Boolean);

  return (
    <>
      <View style={styles.total} accessible>
        <AppText look="body">{t('payslips.totalAmount')}</AppText>
        <AppText style={styles.amount}>{writeAmount(detail.total_amount)}</AppText>
      </View>
      <PayslipSection
        titleKey="payslips.employeeInformation"
        rows={[
          { labelKey: 'payslips.name', value: textOrNone(employee.name) },
          { labelKey: 'payslips.employeeId', value: textOrNone(employee.employee_id) },
          { labelKey: 'payslips.department', value: textOrNone(employee.department) },
          { labelKey: 'payslips.position', value: textOrNone(employee.position) },
        ]}
      />
      <PayslipSection
        titleKey="payslips.attendance"
        rows={[
          { labelKey: 'payslips.workingDays', value: textOrNone(attendance.working_days) },
          { labelKey: 'payslips.daysPresent', value: textOrNone(attendance.days_present) },
          { labelKey: 'payslips.leaveDays', value: textOrNone(attendance.leave_days) },
          { labelKey: 'payslips.annualLeave', value: textOrNone(attendance.annual_leave) },
          {
            labelKey: 'payslips.daysAbsent',
            value: textOrNone(attendance.days_absent),
            color: Number(attendance.days_absent) > 0 ? colors.announcementRed : undefined,
          },
        ]}
      />
      <PayslipSection
        titleKey="payslips.earnings"
        rows={[
          { labelKey: 'payslips.basicSalary', value: writeAmount(earnings.basic_salary) },
          { labelKey: 'payslips.attendanceAllowance', value: writeAmount(earnings.attendance_allowance) },
          { labelKey: 'payslips.loyaltyBonus', value: writeAmount(earnings.loyalty_bonus) },
          { labelKey: 'payslips.otherBonus', value: writeAmount(earnings.other_bonus) },
        ]}
      />
      {paymentRows.length > 0 ? (
        <PayslipSection
          titleKey="payslips.paymentInformation"
          rows={paymentRows.map(([labelKey, value]) => ({ labelKey, value: textOrNone(value) }))}
        />
      ) : null}
      {notes.length > 0 ? (
        <View style={styles.notes}>
          <AppText role="heading" look="heading">
            {t('payslips.notes')}
          </AppText>
          <Card>
            <AppText look="body">{notes.join('\n\n')}</AppText>
          </Card>
        </View>
      ) : null}
    </>
  );
}

const createStyles = styleFactory(() => ({
  total: { alignItems: 'center', gap: 4, paddingVertical: Spacing.sm },
  amount: {
    color: PAYSLIP_GREEN,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize['3xl']),
    textAlign: 'center',
  },
  notes: { gap: Spacing.sm },
}));
