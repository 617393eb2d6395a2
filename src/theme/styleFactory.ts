import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import type { ThemeColors } from './ThemeProvider';
import { FontWeight } from './typography';

type NamedStyles = Record<string, ViewStyle | TextStyle | ImageStyle>;

/** Myanmar and Chinese letters come from the device's own fonts, which know a weight but not the names of our faces. */
function addWeightOfFace(style: TextStyle): TextStyle {
  if (/-Bold\b/.test(style.fontFamily ?? '')) return { fontWeight: FontWeight.bold, ...style };
  if (/-Medium\b/.test(style.fontFamily ?? '')) return { fontWeight: FontWeight.medium, ...style };
  return style;
}

/** Makes a screen's styles from the theme's colours, once for each theme. */
export function styleFactory<Styles extends NamedStyles>(build: (colors: ThemeColors) => Styles) {
  const made = new WeakMap<ThemeColors, Styles>();
  return (colors: ThemeColors): Styles => {
    const known = made.get(colors);
    if (known) return known;
    const named = Object.entries(build(colors)).map(([name, style]) => [name, addWeightOfFace(style as TextStyle)]);
    const styles: Styles = StyleSheet.create(Object.fromEntries(named));
    made.set(colors, styles);
    return styles;
  };
}
