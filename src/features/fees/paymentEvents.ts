import { SimpleEventEmitter } from '@/core/session/authEvents';

/** Tells whoever shows what is due that the school has a new payment, or may have one. */
export const paymentEvents = new SimpleEventEmitter<'sent'>();
