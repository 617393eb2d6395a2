import { useRef } from 'react';

/** All that a page has been told of its conversation: a notification that leads back to it may say less than the list. */
export function useKnownParams<Params extends object>(params: Params | undefined): Partial<Params> {
  const known = useRef<Partial<Params>>({});
  known.current = { ...known.current, ...params };
  return known.current;
}
