import type { RecordId } from '@/core/session/types';
import { comingSoon } from '@/navigation/comingSoon';
import { defineRoutes, LIGHT_BLUE } from '@/navigation/defineRoutes';
import type { FeeInvoice } from './feeTypes';
import type { FeeInvoiceView } from './invoices';
import { SchoolFeesScreen } from './overview/SchoolFeesScreen';

export type FeesParams = {
  SchoolFees: undefined;
  /** The child is the one whose invoices were asked for. */
  PaymentInstructions: { invoiceData?: FeeInvoice | FeeInvoiceView; studentId?: RecordId } | undefined;
};

export const feeRoutes = defineRoutes<FeesParams>({
  SchoolFees: { getComponent: () => SchoolFeesScreen, cardColor: LIGHT_BLUE },
  PaymentInstructions: comingSoon('utilities.schoolFees', LIGHT_BLUE),
});
