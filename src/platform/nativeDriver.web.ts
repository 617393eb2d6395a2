/** A browser has no second thread for animated values. */
export const hasNativeDriver: boolean = false;
