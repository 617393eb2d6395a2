import type { LayoutChangeEvent, TextProps } from 'react-native';

const SMALLEST_SCALE = 0.65;

/** The browser has nothing of the kind, so the line is measured whenever its room changes. */
function fitLetters({ nativeEvent }: LayoutChangeEvent) {
  const { target: line } = nativeEvent as unknown as { target: HTMLElement };
  line.style.zoom = '';
  // Both are rounded: a line that is too long by a part of a point would still be cut.
  const scale = (line.clientWidth - 1) / line.scrollWidth;
  if (scale < 1) line.style.zoom = String(Math.max(SMALLEST_SCALE, scale));
}

export const fittingLine: TextProps = { numberOfLines: 1, onLayout: fitLetters };
