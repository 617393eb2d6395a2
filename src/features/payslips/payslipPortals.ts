import { ExplainedError, isAuthRelatedApiError, serverMessageOf } from '@/core/http/apiErrors';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import type { PaidRole } from './payslipService';
import type { PaymentInfo } from './payslipTypes';

export type PayslipPortal = {
  role: PaidRole;
  /** Each year is asked for by itself, and again whenever the user comes back. Else one list holds them all. */
  loadsYearByYear: boolean;
  showsPending: boolean;
  loadingKey?: string;
  tellOfFailedList: (error: unknown) => void;
  tellOfFailedDetail: (error: unknown) => void;
  /** Labels with what is said of the payment; none leaves the section out. */
  getPaymentRows: (info: PaymentInfo) => (readonly [labelKey: string, value: string])[];
};

const LIST_FAILED = 'Failed to fetch payslips';
const DETAIL_FAILED = 'Failed to fetch payslip details';

/** In English, whatever the language. What the school does not give out is only said on the screen. */
const tellTeacher = (text: string) => (error: unknown) => {
  if (!(error instanceof ExplainedError)) showAlert('Error', serverMessageOf(error) || text);
};

const tellStaff = (text: string, refusedKey?: string) => (error: unknown) => {
  const isRefused = error instanceof ExplainedError;
  if (isRefused && refusedKey) showAlert(i18n.t('common.error'), i18n.t(refusedKey));
  if (isRefused || isAuthRelatedApiError(error)) return;
  showAlert(i18n.t('common.error'), serverMessageOf(error) || text);
};

/** In what teachers and office staff differ when they look up their salary. */
export const PAYSLIP_PORTALS: Record<PaidRole, PayslipPortal> = {
  teacher: {
    role: 'teacher',
    loadsYearByYear: false,
    showsPending: false,
    tellOfFailedList: tellTeacher(LIST_FAILED),
    tellOfFailedDetail: tellTeacher(DETAIL_FAILED),
    getPaymentRows: ({ payment_method, paid_at }) => [
      ['payslips.paymentMethod', payment_method],
      ['payslips.paidAt', paid_at],
    ],
  },
  staff: {
    role: 'staff',
    loadsYearByYear: true,
    showsPending: true,
    loadingKey: 'payslips.loading',
    tellOfFailedList: tellStaff(LIST_FAILED),
    tellOfFailedDetail: tellStaff(DETAIL_FAILED, 'payslips.detailLoadFailed'),
    getPaymentRows: ({ payment_method, reference, receptionist_name, paid_at }) =>
      [payment_method, reference, receptionist_name, paid_at].some(Boolean)
        ? [
            ['payslips.paymentMethod', payment_method],
            ['payslips.reference', reference],
            ...(receptionist_name ? [['payslips.receptionist', receptionist_name] as const] : []),
            ['payslips.paidAt', paid_at],
          ]
        : [],
  },
};
