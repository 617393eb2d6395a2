import { STORAGE_KEYS } from '@/core/session/config';
import { isSameId } from '@/core/session/ids';
import { parseStored } from '@/core/session/storedSession';
import type { RecordId } from '@/core/session/types';
import { store } from '@/platform/store';
import { type FavoriteSchool, readFavorites, type SchoolSummary } from '../directoryTypes';

// Favourites belong to the phone: whoever signs in or out leaves them as they are.

type Listener = (favorites: FavoriteSchool[]) => void;
const listeners = new Set<Listener>();

export function subscribeFavoriteSchools(listener: Listener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** The newest first. Fails when the phone cannot be read, so that nobody takes that for an empty list. */
export async function getFavoriteSchools(): Promise<FavoriteSchool[]> {
  return readFavorites(parseStored(await store.getItem(STORAGE_KEYS.PUBLIC_FAVORITE_SCHOOLS)));
}

let lastChange: Promise<unknown> = Promise.resolve();

/** Changes wait for each other, so that none is lost. Fails when the phone could not keep it. */
function changeFavorites(update: (last: FavoriteSchool[]) => FavoriteSchool[]): Promise<FavoriteSchool[]> {
  const change = lastChange.then(async () => {
    const last = await getFavoriteSchools();
    const favorites = update(last);
    if (favorites === last) return last;
    await store.setItem(STORAGE_KEYS.PUBLIC_FAVORITE_SCHOOLS, JSON.stringify(favorites));
    for (const listener of listeners) listener(favorites);
    return favorites;
  });
  lastChange = change.catch(() => undefined);
  return change;
}

const isAmong = (favorites: FavoriteSchool[], id: RecordId) => favorites.some((one) => isSameId(one.id, id));
const add = (school: SchoolSummary) => (last: FavoriteSchool[]) =>
  isAmong(last, school.id) ? last : [{ ...school, addedAt: Date.now() }, ...last];
const remove = (id: RecordId) => (last: FavoriteSchool[]) => last.filter((one) => !isSameId(one.id, id));

export const addFavoriteSchool = (school: SchoolSummary) => changeFavorites(add(school));
export const removeFavoriteSchool = (id: RecordId) => changeFavorites(remove(id));
export const isFavoriteSchool = async (id: RecordId) => isAmong(await getFavoriteSchools(), id);

/** Says whether the school is a favourite now, and nothing when the phone could not keep the change. */
export const toggleFavoriteSchool = (school: SchoolSummary): Promise<boolean | undefined> =>
  changeFavorites((last) => (isAmong(last, school.id) ? remove(school.id) : add(school))(last)).then(
    (favorites) => isAmong(favorites, school.id),
    () => undefined,
  );
