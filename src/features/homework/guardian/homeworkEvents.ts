import { SimpleEventEmitter } from '@/core/session/authEvents';

/** "sent": work has gone out to the school, so the list that lies open below may be out of date. */
export const homeworkEvents = new SimpleEventEmitter<'sent'>();
