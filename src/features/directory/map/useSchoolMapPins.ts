import { useEffect, useState } from 'react';
import type { SchoolSummary } from '../directoryTypes';
import { buildSchoolMapPins, type SchoolMapPin } from './schoolMapPins';

type Run = {
  /** What the pins belong to. */
  key: string;
  status: 'placing' | 'ready' | 'failed';
  pins: SchoolMapPin[];
  /** How many schools have been looked for. */
  done: number;
};

const beginRun = (key: string): Run => ({ key, status: key ? 'placing' : 'ready', pins: [], done: 0 });

/** The pins of a region's schools as they are found. Other schools, or another region, begin anew. */
export function useSchoolMapPins(schools: SchoolSummary[], regionName: string) {
  const key = schools.map(({ id }) => String(id)).join('|');
  const [attempt, setAttempt] = useState(1);
  const [held, setHeld] = useState(beginRun(key));
  const run = held.key === key ? held : beginRun(key);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt looks for the same schools again.
  useEffect(() => {
    let isWanted = true;
    const change = (update: (run: Run) => Run) => {
      if (isWanted) setHeld(update);
    };
    change(() => beginRun(key));
    const onSettled = (pin?: SchoolMapPin) =>
      change((run) => ({ ...run, done: run.done + 1, pins: pin ? [...run.pins, pin] : run.pins }));
    if (key) {
      buildSchoolMapPins(key.split('|'), regionName, { isWanted: () => isWanted, onSettled }).then(
        () => change((run) => ({ ...run, status: 'ready' })),
        () => change((run) => ({ ...run, status: 'failed' })),
      );
    }
    return () => {
      isWanted = false;
    };
  }, [key, regionName, attempt]);

  return { ...run, total: schools.length, retry: () => setAttempt((last) => last + 1) };
}
