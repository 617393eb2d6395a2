const GRADES = [
  { from: 90, letter: 'A+', color: '#16A34A' },
  { from: 80, letter: 'A', color: '#22C55E' },
  { from: 60, letter: 'B', color: '#3B82F6' },
  { from: 40, letter: 'C', color: '#F59E0B' },
  { from: 0, letter: 'D', color: '#EF4444' },
];

export const EMPTY_GRADE = { letter: '', color: 'transparent' };

/** The letter of a percentage, which is not rounded first. */
export function getGrade(percentage: number | null | undefined): { letter: string; color: string } {
  return GRADES.find(({ from }) => (percentage ?? Number.NaN) >= from) ?? EMPTY_GRADE;
}

/** The percentage that somebody has typed, at most 100; null where the text is no number. */
export function parsePercentInput(text: string): number | null {
  const number = text.trim() ? Number(text) : Number.NaN;
  return Number.isNaN(number) ? null : Math.min(100, Math.max(0, number));
}

/** What stays of a text typed into a field for percentages. */
export const toDigits = (text: string) => text.replace(/\D/g, '').slice(0, 3);

/** The same, with 100 as the most that can be typed. */
export function limitPercentage(text: string) {
  const digits = text.replace(/\D/g, '');
  return Number(digits) > 100 ? '100' : digits;
}
