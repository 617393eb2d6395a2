import type { TextProps } from 'react-native';

/** For a text that keeps to one line: its letters become a little smaller before it is cut. */
export const fittingLine: TextProps = { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.65 };
