import type { RecordId } from '@/core/session/types';
import { comingSoon } from '@/navigation/comingSoon';
import { defineRoutes, LIGHT_BLUE } from '@/navigation/defineRoutes';

type Invoice = { id: RecordId; fees?: unknown[] | null };

export type FeesParams = {
  SchoolFees: undefined;
  PaymentInstructions: { invoiceData?: Invoice } | undefined;
};

export const feeRoutes = defineRoutes<FeesParams>({
  SchoolFees: comingSoon('utilities.schoolFees', LIGHT_BLUE),
  PaymentInstructions: comingSoon('utilities.schoolFees', LIGHT_BLUE),
});
