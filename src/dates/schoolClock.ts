/** Myanmar keeps UTC+6:30 all year. */
const SCHOOL_ZONE_MS = 390 * 60_000;
/** An answer may have been on its way for a while. */
const TOLERANCE_MS = 5 * 60_000;

/** How far the phone's clock is behind that of the school's server: after a night without power, hours or years. */
let behindBy = 0;

/** Takes the time from an answer's `Date` header, which not every browser lets an app see. */
export function setClockBy(header: unknown) {
  const difference = Date.parse(String(header)) - Date.now();
  if (!Number.isNaN(difference)) behindBy = Math.abs(difference) > TOLERANCE_MS ? difference : 0;
}

/** What the school's clocks show at a moment, wherever the phone is: a date with their day, hour and minute. */
export function atSchool(moment: Date): Date {
  const clock = new Date(moment.getTime() + SCHOOL_ZONE_MS);
  const [year, month, day] = [clock.getUTCFullYear(), clock.getUTCMonth(), clock.getUTCDate()];
  return new Date(year, month, day, clock.getUTCHours(), clock.getUTCMinutes(), clock.getUTCSeconds());
}

export const schoolNow = () => atSchool(new Date(Date.now() + behindBy));
