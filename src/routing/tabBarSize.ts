import { useSafeAreaInsets } from 'react-native-safe-area-context';

export const TAB_BAR_HEIGHT = 75;

/** The bar lies over the tabs' screens: their last row needs this much room below it to scroll clear of the bar. */
export const useTabBarClearance = () => 100 + useSafeAreaInsets().bottom;
