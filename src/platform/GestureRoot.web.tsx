/** A browser's gestures need no root, so it does not read the gesture library before the first frame. */
export { View as GestureRoot } from 'react-native';
