import type { ReactNode } from 'react';
import { useAskedAt } from '@/core/http/useAskedAt';
import { ScreenBoundary } from './ScreenBoundary';

type ScreenFrameProps = {
  canGoBack: boolean;
  /** The page of one certain thing, such as a conversation: it stays as it was left, and only loads again. */
  isOfOneThing?: boolean;
  children: ReactNode;
};

/**
 * What stands around every screen. Whoever asks for one that is open already, as by a tap on a notification, gets it as if
 * it had been closed: loaded anew, on its first tab, and with nothing lying over it.
 */
export function ScreenFrame({ isOfOneThing = false, ...props }: ScreenFrameProps) {
  const askedAt = useAskedAt();
  return <ScreenBoundary key={isOfOneThing ? 'kept' : String(askedAt)} {...props} />;
}
