/** A browser has no such key: its back button goes through the navigation's history. */
export const onHardwareBack = (_listener: () => boolean) => () => {};
