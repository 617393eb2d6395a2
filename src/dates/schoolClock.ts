import { SimpleEventEmitter } from '@/core/session/authEvents';
import { isRecent } from './isRecent';

/** Myanmar keeps UTC+6:30 all year. */
const SCHOOL_ZONE_MS = 390 * 60_000;
/** An answer may have been on its way for a while. */
const TOLERANCE_MS = 5 * 60_000;

/**
 * Some servers were set to Myanmar's time by hand and take it for UTC. Their own day is right then, and by theirs the app's
 * would end at 17:30. No phone is behind by just that much.
 */
const isSetByHand = (difference: number) => Math.abs(difference - SCHOOL_ZONE_MS) < 3 * TOLERANCE_MS;

/** How far the phone's clock is behind that of the school's server: after a night without power, hours or years. */
let behindBy = 0;
/** The time that the last answer told, and when it came by the phone's clock. */
let told = { moment: 0, at: 0 };
const events = new SimpleEventEmitter<'set'>();

/**
 * Takes the time from an answer's `Date` header, which browsers let an app see only where the server allows it. A phone may
 * have slept over the answer: its clock is right where it has shown that time since `askedAt`.
 */
export function setClockBy(header: unknown, askedAt = Date.now()) {
  const moment = Date.parse(String(header));
  const difference = moment - Math.min(Math.max(moment, askedAt), Date.now());
  if (Number.isNaN(difference)) return;
  // A server may let phones keep an answer, with its time: beside newer ones the day would change to and fro without end.
  if (moment < told.moment - TOLERANCE_MS && isRecent(told.at, TOLERANCE_MS)) return;
  told = { moment, at: Date.now() };
  const last = behindBy;
  behindBy = Math.abs(difference) > TOLERANCE_MS && !isSetByHand(difference) ? difference : 0;
  if (Math.abs(behindBy - last) > TOLERANCE_MS) events.emit('set');
}

export const onClockSet = (listener: () => void) => events.on('set', listener);

/** This very moment, whatever the phone's clock says. */
export const rightNow = () => new Date(Date.now() + behindBy);

/** What the school's clocks show at a moment, wherever the phone is: a date with their day, hour and minute. */
export function atSchool(moment: Date): Date {
  const clock = new Date(moment.getTime() + SCHOOL_ZONE_MS);
  return new Date(
    clock.getUTCFullYear(),
    clock.getUTCMonth(),
    clock.getUTCDate(),
    clock.getUTCHours(),
    clock.getUTCMinutes(),
    clock.getUTCSeconds(),
    clock.getUTCMilliseconds(),
  );
}

export const schoolNow = () => atSchool(rightNow());
