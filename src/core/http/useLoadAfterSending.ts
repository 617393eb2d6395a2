import { useSentCount } from './deliver';

/**
 * For lists that the user's own sending changes, perhaps from another screen and after a while: as options of their load
 * they make it begin anew each time. Meanwhile its `status` is 'loading'.
 */
export const useLoadAfterSending = (place?: string) => ({ visit: useSentCount(place) + 1 });
