import type { LayoutChangeEvent, TextProps } from 'react-native';

const SMALLEST_SCALE = 0.8;

/** The browser has nothing of the kind, so the line is measured whenever its room changes. */
function fitLetters({ nativeEvent }: LayoutChangeEvent) {
  const { target: line } = nativeEvent as unknown as { target: HTMLElement };
  line.style.zoom = '';
  const scale = line.clientWidth / line.scrollWidth;
  if (scale < 1) line.style.zoom = String(Math.max(SMALLEST_SCALE, scale));
}

export const fittingLine: TextProps = { numberOfLines: 1, onLayout: fitLetters };
