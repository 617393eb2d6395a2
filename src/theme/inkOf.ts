import type { ThemeColors } from './ThemeProvider';

/** As bright as letters on a dark card have to be. */
const LEAST_LIGHT = 0.24;

/** As bright as a surface under white letters may be. */
const MOST_LIGHT = 0.3;

const partsOf = (color: string) => [1, 3, 5].map((start) => Number.parseInt(color.slice(start, start + 2), 16));
const toHex = (parts: number[]) => `#${parts.map((part) => Math.round(part).toString(16).padStart(2, '0')).join('')}`;

const lightOf = ([red = 0, green = 0, blue = 0]: number[]) =>
  0.2126 * (red / 255) ** 2.2 + 0.7152 * (green / 255) ** 2.2 + 0.0722 * (blue / 255) ** 2.2;

/**
 * The palette's colours are made for surfaces: as letters they must be darker on a light page to be read, and some of
 * them lighter on a dark one.
 */
export function inkOf(color: string, { isDark }: Pick<ThemeColors, 'isDark'>) {
  let parts = partsOf(color);
  if (!isDark) parts = parts.map((part) => part * 0.65);
  while (isDark && lightOf(parts) < LEAST_LIGHT) parts = parts.map((part) => part + (255 - part) * 0.1);
  return toHex(parts);
}

/** For bars and buttons with white letters: yellow and its like are too bright for those, and so become darker. */
export function underWhite(color: string) {
  let parts = partsOf(color);
  if (lightOf(parts) <= MOST_LIGHT) return color;
  while (lightOf(parts) > MOST_LIGHT) parts = parts.map((part) => part * 0.97);
  return toHex(parts);
}

/** For a drawing on a coloured surface: white, or a deep tone of the surface where that is too pale for white. */
export function inkOn(surface: string) {
  const parts = partsOf(surface);
  return lightOf(parts) > 0.5 ? toHex(parts.map((part) => Math.max(0, part - 150))) : '#FFFFFF';
}
