import type { ColorValue } from 'react-native';

declare module 'react-native-svg' {
  /** The browser's types of this library forget to export these. */
  interface SvgProps {
    color?: ColorValue;
    fill?: ColorValue;
  }
}
