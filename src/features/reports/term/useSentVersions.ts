import { useRef } from 'react';
import { useDraft } from '@/core/session/useDraft';

/**
 * What has gone out under a key while no answer came. Where the school has one of these, nobody else has given it: the teacher
 * may still correct it.
 */
export function useSentVersions<Version>(place: string) {
  const [versions, change, forget] = useDraft<Version[]>(`${place}/sent`, []);
  const latest = useRef(versions);
  latest.current = versions;
  return {
    add: (...sent: Version[]) => change((last) => [...last, ...sent]),
    /** Also for a load that had begun before the phone was read. */
    includes: (isSame: (version: Version) => boolean) => latest.current.some(isSame),
    forget,
  };
}
