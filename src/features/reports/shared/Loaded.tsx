import type { ReactElement } from 'react';
import { FailedLoad } from '@/components/FailedLoad';
import { LoadingView } from '@/components/LoadingView';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';

type LoadedProps<Data> = {
  load: Pick<KeyedLoad<Data>, 'data' | 'status' | 'reload'>;
  failedText?: string;
  color: string;
  /** Draws what has loaded. */
  children: (data: Data) => ReactElement;
};

/** For what scrolls by itself; it cannot be pulled down, since it is being filled in. */
export function Loaded<Data>({ load, failedText, color, children }: LoadedProps<Data>) {
  if (load.data !== undefined) return children(load.data);
  if (load.status === 'loading') return <LoadingView color={color} />;
  return <FailedLoad text={failedText} onRetry={load.reload} />;
}
