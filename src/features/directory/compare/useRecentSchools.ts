import { useCallback, useEffect, useState } from 'react';
import { idOf, numberOf, record, rows, textOf, type ValueOf } from '@/core/reading/readers';
import { STORAGE_KEYS } from '@/core/session/config';
import { isSameId } from '@/core/session/ids';
import { parseStored } from '@/core/session/storedSession';
import { store } from '@/platform/store';
import type { ListedSchool } from '../directoryTypes';

const MOST_KEPT = 8;

const readRecentSchools = rows(
  record({ id: idOf, short_name: textOf, type: textOf, region: textOf, category: textOf, usedAt: numberOf }),
);
/** A school as it was when it was last chosen. */
export type RecentCompareSchool = ValueOf<typeof readRecentSchools>[number];

const getRecentSchools = async () =>
  readRecentSchools(parseStored(await store.getItem(STORAGE_KEYS.PUBLIC_RECENT_COMPARE_SCHOOLS)));

/** The schools last compared on this phone, whoever is signed in; the newest first. */
export function useRecentSchools() {
  const [recentSchools, setRecentSchools] = useState<RecentCompareSchool[]>([]);
  const refreshRecentSchools = useCallback(() => getRecentSchools().then(setRecentSchools, () => undefined), []);
  useEffect(() => void refreshRecentSchools(), [refreshRecentSchools]);

  const rememberSchool = ({ id, short_name, type, region, category }: ListedSchool) => {
    const others = recentSchools.filter((recent) => !isSameId(recent.id, id));
    const recent = [{ id, short_name, type, region, category, usedAt: Date.now() }, ...others].slice(0, MOST_KEPT);
    setRecentSchools(recent);
    // On a full phone they last as long as the app runs.
    store.setItem(STORAGE_KEYS.PUBLIC_RECENT_COMPARE_SCHOOLS, JSON.stringify(recent)).catch(() => undefined);
  };
  return { recentSchools, rememberSchool, refreshRecentSchools };
}
