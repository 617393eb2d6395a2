/** Animated values live on the phone's drawing thread, so that work of the app does not make them stutter. */
export const hasNativeDriver: boolean = true;
