/** Sizes in the units of the design; styles pass most of them through `moderateScale`. */
export const Spacing = {
  xs: 4,
  sm: 8,
  md: 16,
  lg: 24,
  xl: 32,
  xxl: 48,
  xxxl: 52,
  xxxxl: 64,
  lxl: 80,
  lxxl: 140,
  screenPadding: 24,
} as const;

export const Radius = {
  xs: 4,
  sm: 8,
  md: 12,
  lg: 16,
  xl: 20,
  xxl: 24,
  pill: 28,
  full: 999,
  small: 8,
  medium: 12,
  large: 16,
} as const;

const shadow = (offset: number, opacity: number, radius: number, elevation: number) => ({
  shadowColor: '#000000',
  shadowOffset: { width: 0, height: offset },
  shadowOpacity: opacity,
  shadowRadius: radius,
  elevation,
});

export const Shadows = {
  level1: shadow(6, 0.12, 12, 4),
  level2: shadow(4, 0.12, 12, 4),
  level3: shadow(6, 0.15, 16, 6),
  card: shadow(12, 0.15, 20, 10),
  small: shadow(6, 0.12, 12, 4),
  medium: shadow(4, 0.12, 12, 4),
} as const;
