import { i18n } from '@/i18n/i18n';
import { formatDate, formatDateRange, formatEnglishRange } from './leaveDates';

afterEach(() => i18n.changeLanguage('en'));

it.each([
  ['en', '2026-09-05', '2026-09-05', 'Sep 5, 2026'],
  ['en', '2026-03-05', '2026-03-07', 'Mar 5 - 7, 2026'],
  ['en', '2025-12-30', '2026-01-02', 'Dec 30 - Jan 2'],
  ['en', '2025-03-05', '2026-03-05', 'Mar 5 - Mar 5'],
  ['en', 'soon', '', 'soon'],
  // Three letters of this name would end within a syllable.
  ['mm', '2026-09-05', '2026-09-05', 'စက်တင်ဘာ 5, 2026'],
  ['zh', '2026-12-30', '2027-01-02', '12月 30 - 1月 2'],
])('writes in %s the days from %s to %s as "%s"', async (language, start, end, text) => {
  await i18n.changeLanguage(language);
  expect(formatDateRange(start, end, i18n.t)).toBe(text);
});

it.each([
  ['2025-03-05', '2025-03-05', 'Mar 5, 2025'],
  ['2025-03-05', '2025-03-07', 'Mar 5 - 7, 2025'],
  ['2025-03-30', '2025-04-02', 'Mar 30 - Apr 2, 2025'],
  ['2024-12-30', '2025-01-02', 'Dec 30 - Jan 2, 2025'],
  ['2025-03-05', '2026-03-07', 'Mar 5 - Mar 7, 2026'],
  ['2025-03-05', '', 'Mar 5, 2025'],
])('writes in English the days from %s to %s as "%s"', (start, end, text) => {
  expect(formatEnglishRange(start, end)).toBe(text);
});

it('writes a day without its year, and no day as nothing', () => {
  expect([formatDate('2026-03-05T10:00:00Z', i18n.t), formatDate('', i18n.t)]).toEqual(['Mar 5', '']);
});
