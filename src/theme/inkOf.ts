import type { ThemeColors } from './ThemeProvider';

/** The palette's colours are made for surfaces: as letters on a light page they must be darker to be read. */
export function inkOf(color: string, { isDark }: ThemeColors) {
  if (isDark) return color;
  const parts = [1, 3, 5].map((start) => Math.round(Number.parseInt(color.slice(start, start + 2), 16) * 0.65));
  return `rgb(${parts.join(', ')})`;
}
