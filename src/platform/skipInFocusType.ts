import type { View } from 'react-native';

/** Gives the `ref` of what the focus of a browser's keyboard must not reach as long as it is out of sight. */
export type SkipInFocus = (isSkipped: boolean) => ((node: View | null) => void) | undefined;
