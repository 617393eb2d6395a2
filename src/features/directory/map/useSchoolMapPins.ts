import { NavigationContext } from '@react-navigation/native';
import { useContext, useState } from 'react';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useNewestRun } from '@/core/http/useNewestRun';
import type { SchoolSummary } from '../directoryTypes';
import { buildSchoolMapPins, placeAnew, type SchoolMapPin, type SettledSchools } from './schoolMapPins';

const NONE: SettledSchools = new Map();

/**
 * The pins of a region's schools as they are found. Other schools, or another region, begin anew. Who has gone elsewhere does
 * not wait for the others: they are looked for once the map is back in sight. After a failure only the schools are looked
 * for of which no answer came.
 */
export function useSchoolMapPins(schools: SchoolSummary[], regionName: string) {
  const key = [regionName, ...schools.map(({ id }) => id)].join('|');
  const [held, setHeld] = useState({ key, settled: NONE });
  if (held.key !== key) setHeld({ key, settled: NONE });
  const { settled } = held;
  const settle = (news: SettledSchools) =>
    setHeld((last) => (last.key === key ? { key, settled: new Map([...last.settled, ...news]) } : last));

  const navigation = useContext(NavigationContext);
  const beginRun = useNewestRun(key);
  const load = useKeyedLoad(
    schools.length > 0 ? key : null,
    () => {
      const isNewest = beginRun();
      const isWanted = () => isNewest() && navigation?.isFocused() !== false;
      const onSettled = (news: SettledSchools) => isWanted() && settle(news);
      const open = schools.filter(({ id }) => !settled.has(String(id)));
      return buildSchoolMapPins(open, regionName, { isWanted, onSettled });
    },
    { refreshesOnReturn: 'openly' },
  );

  const findStatus = () => {
    if (load.status === 'ready' && load.hasFailed) return 'failed';
    return settled.size < schools.length ? 'placing' : 'ready';
  };
  return {
    status: findStatus(),
    pins: [...settled.values()].filter((pin) => pin !== undefined),
    /** How many schools have been looked for. */
    done: settled.size,
    total: schools.length,
    retry: load.reload,
    /** For the school that the visitor looks at. */
    check: (pin: SchoolMapPin) =>
      placeAnew(pin, regionName).then(
        (found) => settle(new Map([[String(pin.id), found]])),
        () => undefined,
      ),
  } as const;
}
