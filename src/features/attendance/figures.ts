/** A figure that has not come is not known: a zero would be news of its own. */
export const orDashes = (figure: number | null | undefined, unit = '') => (figure == null ? '--' : `${figure}${unit}`);
