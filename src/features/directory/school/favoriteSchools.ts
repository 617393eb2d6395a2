import { STORAGE_KEYS } from '@/core/session/config';
import { isSameId } from '@/core/session/ids';
import { parseStored } from '@/core/session/storedSession';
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

/**
 * Says whether the school is a favourite now, and nothing when the phone could not keep the change.
 * Changes wait for each other, so that none is lost.
 */
export function toggleFavoriteSchool(school: SchoolSummary): Promise<boolean | undefined> {
  const toggle = async () => {
    const last = await getFavoriteSchools();
    const others = last.filter(({ id }) => !isSameId(id, school.id));
    const isFavorite = others.length === last.length;
    const favorites = isFavorite ? [{ ...school, addedAt: Date.now() }, ...others] : others;
    await store.setItem(STORAGE_KEYS.PUBLIC_FAVORITE_SCHOOLS, JSON.stringify(favorites));
    for (const listener of listeners) listener(favorites);
    return isFavorite;
  };
  const change = lastChange.then(toggle).catch(() => undefined);
  lastChange = change;
  return change;
}
