export { inkOf, inkOn, underWhite } from './inkOf';
export * from './palettes';
export * from './scaling';
export { styleFactory } from './styleFactory';
export { type ColorName, type ThemeColors, ThemeProvider, useTheme } from './ThemeProvider';
export { createTextLooks, type TextLook } from './textLooks';
export { Radius, Shadows, Spacing } from './tokens';
export * from './typography';
