import type { ViewStyle } from 'react-native';

/** A phone takes the pages of closed tabs off the screen by itself. */
export const closedTab: ViewStyle | undefined = undefined;
