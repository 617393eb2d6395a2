import type { ScrollViewProps } from 'react-native';

export type ClosingKeyboardOnDrag = Pick<ScrollViewProps, 'keyboardDismissMode' | 'onTouchMove'>;
