import type { ViewStyle } from 'react-native';

/** A browser leaves the pages of closed tabs below the open one, where the Tab key would go through them. */
export const closedTab: ViewStyle | undefined = { visibility: 'hidden' } as ViewStyle;
