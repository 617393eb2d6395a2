import { Children, createElement, type ReactNode } from 'react';
import { Text } from 'react-native';

const isWords = (piece: ReactNode) => typeof piece === 'string' || typeof piece === 'number';

/**
 * A browser that translates the page puts elements of its own in place of the texts. React finds only a text again that is alone
 * in its element: beside others it would keep what it said, such as the marks of whoever stood in that row before.
 */
export function wholeTexts(children: ReactNode): ReactNode {
  if (!Array.isArray(children)) return children;
  const pieces = children.filter((piece) => piece != null && typeof piece !== 'boolean');
  if (pieces.every(isWords)) return pieces.join('');
  return Children.map(children, (piece) => (isWords(piece) ? createElement(Text, null, piece) : piece));
}
