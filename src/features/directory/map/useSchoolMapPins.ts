import { useEffect, useRef, useState } from 'react';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { SchoolSummary } from '../directoryTypes';
import { buildSchoolMapPins, type SchoolMapPin } from './schoolMapPins';

/** The schools that have been looked for, with their pins where they have one. */
type Settled = Map<string, SchoolMapPin | undefined>;

const NONE: Settled = new Map();

/**
 * The pins of a region's schools as they are found. Other schools, or another region, begin anew. After a failure only the
 * schools are looked for of which no answer came.
 */
export function useSchoolMapPins(schools: SchoolSummary[], regionName: string) {
  const ids = schools.map(({ id }) => String(id));
  const key = [regionName, ...ids].join('|');
  const [held, setHeld] = useState({ key, settled: NONE });
  const settled = held.key === key ? held.settled : NONE;
  const wanted = useRef<string>(undefined);
  useEffect(() => {
    wanted.current = key;
    return () => {
      wanted.current = undefined;
    };
  }, [key]);

  const load = useKeyedLoad(schools.length > 0 ? key : null, () => {
    const isWanted = () => wanted.current === key;
    const onSettled = (id: string, pin?: SchoolMapPin) => {
      if (!isWanted()) return;
      setHeld((last) => ({ key, settled: new Map(last.key === key ? last.settled : NONE).set(id, pin) }));
    };
    const open = ids.filter((id) => !settled.has(id));
    return buildSchoolMapPins(open, regionName, { isWanted, onSettled });
  });

  const lastStatus = load.hasFailed ? 'failed' : 'ready';
  return {
    status: load.status === 'ready' ? lastStatus : 'placing',
    pins: [...settled.values()].filter((pin) => pin !== undefined),
    /** How many schools have been looked for. */
    done: settled.size,
    total: schools.length,
    retry: load.reload,
  } as const;
}
