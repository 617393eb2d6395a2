import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';

/**
 * For what is said after a wait. Over another page, perhaps the same form about somebody else, the text has to name whom or
 * what it speaks of. `owner` tells apart what one page shows in turn, such as children.
 */
export function useNameIfLeft(owner = '') {
  const navigation = useNavigation();
  const shownOwner = useRef<string>(undefined);
  useEffect(() => {
    shownOwner.current = owner;
    return () => {
      shownOwner.current = undefined;
    };
  }, [owner]);
  return useCallback(
    (text: string, ...names: (string | undefined)[]) => {
      const isLeft = shownOwner.current !== owner || !navigation.isFocused();
      const name = names.filter(Boolean).join(', ');
      return isLeft && name ? `${text}\n\n${name}` : text;
    },
    [navigation, owner],
  );
}
