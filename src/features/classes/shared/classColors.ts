import { inkOf } from '@/theme';

const HEX_COLOR = /^#?([\da-f]{6})/i;

/** A colour as "#RRGGBB". Servers and notifications also send none, or texts that are no colour. */
export function hexColorOf(color: unknown): string | undefined {
  const digits = HEX_COLOR.exec(String(color))?.[1];
  return digits && `#${digits}`;
}

/** The colour moved 85 % of the way to white. */
export function paleColorOf(hexColor: string): string {
  const channels = [1, 3, 5].map((start) => Number.parseInt(hexColor.slice(start, start + 2), 16));
  return `rgb(${channels.map((channel) => Math.round(channel + (255 - channel) * 0.85)).join(', ')})`;
}

/** Letters on a pale fill, which is the same in both themes. */
export const inkOnPale = (hexColor: string) => inkOf(hexColor, { isDark: false });
