import type { ThemeColors } from './ThemeProvider';

/** As bright as letters on a dark card have to be. */
const LEAST_LIGHT = 0.24;

const lightOf = ([red = 0, green = 0, blue = 0]: number[]) =>
  0.2126 * (red / 255) ** 2.2 + 0.7152 * (green / 255) ** 2.2 + 0.0722 * (blue / 255) ** 2.2;

/**
 * The palette's colours are made for surfaces: as letters they must be darker on a light page to be read, and some of
 * them lighter on a dark one.
 */
export function inkOf(color: string, { isDark }: Pick<ThemeColors, 'isDark'>) {
  let parts = [1, 3, 5].map((start) => Number.parseInt(color.slice(start, start + 2), 16));
  if (!isDark) parts = parts.map((part) => part * 0.65);
  while (isDark && lightOf(parts) < LEAST_LIGHT) parts = parts.map((part) => part + (255 - part) * 0.1);
  return `#${parts.map((part) => Math.round(part).toString(16).padStart(2, '0')).join('')}`;
}
