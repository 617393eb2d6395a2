/** "07/03/2026" for "2026-03-07". Both leave a text alone that names no day. */
export const slashDate = (day: string) => day.replace(/^([^-]+)-([^-]+)-([^-]+)$/, '$3/$2/$1');

/** "Date - 7.3.2026" for "2026-03-07", in every language. */
export const plainDate = (day: string) => day.replace(/^([^-]+)-0?([^-]+)-0?([^-]+)$/, 'Date - $3.$2.$1');
