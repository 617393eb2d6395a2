import { Dimensions, PixelRatio } from 'react-native';

// Screens are designed for this window.
const BASE_WIDTH = 375;
const BASE_HEIGHT = 812;

// Measured once: styles that have been made keep their sizes whatever happens to the window.
const { width, height } = Dimensions.get('window');

export const scale = (size: number) => (width / BASE_WIDTH) * size;
export const verticalScale = (size: number) => (height / BASE_HEIGHT) * size;

/** Grows with the window, but only part of the way: text and padding need less than layout widths. */
export const moderateScale = (size: number, factor = 0.5) => size + (scale(size) - size) * factor;
export const moderateVerticalScale = (size: number, factor = 0.5) => size + (verticalScale(size) - size) * factor;

export const responsiveFontSize = (size: number) => Math.round(PixelRatio.roundToNearestPixel(scale(size))) - 2;

export const isSmallDevice = () => width < BASE_WIDTH;
export const isSmallScreen = () => width < BASE_WIDTH || height < 667;
export const isTablet = () => width >= 768;
export const getScreenDimensions = () => ({ width, height });
