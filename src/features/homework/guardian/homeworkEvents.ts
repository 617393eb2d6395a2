import { SimpleEventEmitter } from '@/core/session/authEvents';

/**
 * "sent": work has gone out to the school, so the list may be out of date. It can be open again by then, since photos
 * take their time.
 */
export const homeworkEvents = new SimpleEventEmitter<'sent'>();
