type Parts = { year: string; month: string; day: string };

const labelWith = (write: (parts: Parts) => string) => (date: string) => {
  const [year, month, day, ...others] = date.split('-');
  return year && month && day && others.length === 0 ? write({ year, month, day }) : date;
};

/** "Date - 7.3.2026", in every language. */
export const plainDate = labelWith(({ year, month, day }) => `Date - ${Number(day)}.${Number(month)}.${year}`);

/** "07/03/2026" */
export const slashDate = labelWith(({ year, month, day }) => `${day}/${month}/${year}`);
