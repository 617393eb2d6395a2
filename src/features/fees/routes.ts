import type { RecordId } from '@/core/session/types';
import { defineRoutes, LIGHT_BLUE } from '@/routing/defineRoutes';
import type { InvoiceToPay } from './feeTypes';
import { SchoolFeesScreen } from './overview/SchoolFeesScreen';
import { PaymentInstructionsScreen } from './payment/PaymentInstructionsScreen';

export type FeesParams = {
  SchoolFees: undefined;
  /** The child is the one whose invoices were asked for. */
  PaymentInstructions: { invoiceData?: InvoiceToPay; studentId?: RecordId } | undefined;
};

export const feeRoutes = defineRoutes<FeesParams>({
  SchoolFees: { getComponent: () => SchoolFeesScreen, cardColor: LIGHT_BLUE },
  PaymentInstructions: {
    getComponent: () => PaymentInstructionsScreen,
    getId: (params) => `${params?.studentId}/${params?.invoiceData?.id}`,
    cardColor: LIGHT_BLUE,
  },
});
