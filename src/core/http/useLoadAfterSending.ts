import { useSentCount } from './deliver';
import type { KeyedLoad } from './useKeyedLoad';

/**
 * For lists that the user's own sending changes, perhaps from another screen and after a while: as options of their load
 * they make it begin anew each time. Meanwhile its `status` is 'loading'.
 */
export const useLoadAfterSending = (place?: string) => ({ visit: useSentCount(place) + 1 });

type Shown = Pick<KeyedLoad<unknown>, 'data' | 'status' | 'hasFailed'>;

/** For what nobody must take for true once it may have changed, such as "Nothing is waiting" or "Pay now". */
export const onlyNewest = <Load extends Shown>(load: Load): Load =>
  load.status === 'loading' || load.hasFailed ? { ...load, data: undefined } : load;
