import { SimpleEventEmitter } from '@/core/session/authEvents';

/** Tells the list of exams that marks have gone out: an exam may be complete now. */
export const gradeEvents = new SimpleEventEmitter<'sent'>();
