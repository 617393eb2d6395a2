import { useDraft } from '@/core/session/useDraft';

const NONE: never[] = [];

/**
 * What has gone out under a key while no answer came. Where the school has one of these, nobody else has given it: the teacher
 * may still correct it.
 */
export function useSentVersions<Version>(place: string) {
  const [versions, change, forget] = useDraft<Version[]>(`${place}/sent`, NONE);
  return { versions, add: (...sent: Version[]) => change((last) => [...last, ...sent]), forget };
}
