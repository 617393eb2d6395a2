import type { ThemeColors } from '@/theme';

const lightnessOf = ([red = 0, green = 0, blue = 0]: number[]) =>
  0.2126 * (red / 255) ** 2.2 + 0.7152 * (green / 255) ** 2.2 + 0.0722 * (blue / 255) ** 2.2;

/** A colour such as "#F59E0B", made so much darker or lighter that small letters in it can be read on the theme's cards. */
export function readableColor(color: string, { isDark }: ThemeColors): string {
  let parts = [1, 3, 5].map((start) => Number.parseInt(color.slice(start, start + 2), 16));
  while (isDark ? lightnessOf(parts) < 0.3 : lightnessOf(parts) > 0.18) {
    parts = parts.map((part) => part + ((isDark ? 255 : 0) - part) * 0.1);
  }
  return `#${parts.map((part) => Math.round(part).toString(16).padStart(2, '0')).join('')}`;
}
