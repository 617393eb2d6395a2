/** Also when the phone's clock was set back since. */
export const isRecent = (moment: number, withinMs: number) => Math.abs(Date.now() - moment) < withinMs;
