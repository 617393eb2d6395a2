import { isRefusal } from '@/core/http/fetchJson';
import { fewAtOnce } from '@/core/http/fewAtOnce';
import type { GeoPoint } from '@/platform/locationTypes';
import { store } from '@/platform/store';
import { fetchSchoolDetail } from '../directoryClient';
import type { PublicSchool, SchoolSummary } from '../directoryTypes';
import { geocodeSchool } from './geocoder';

const KEY_PREFIX = '@public_school_geocode:v2:';

/** A position as the phone keeps it: it holds as long as the school's address is this one. */
type GeocodeCacheEntry = { address: string; latitude: number; longitude: number };

export type SchoolMapPin = SchoolSummary & GeocodeCacheEntry;

export const pointOf = ({ latitude, longitude }: SchoolMapPin): GeoPoint => ({ lat: latitude, lng: longitude });

type Listener = {
  /** Once nobody waits any longer, no more is sent. */
  isWanted: () => boolean;
  /** Called once for each school of which all is known, with its pin if it gets one. */
  onSettled: (id: string, pin?: SchoolMapPin) => void;
};

function readEntry(text: string | null | undefined): GeocodeCacheEntry | undefined {
  try {
    const entry = JSON.parse(text ?? 'null');
    // A map cannot draw a pin without a position, and would take the whole screen along.
    return Number.isFinite(entry?.latitude) && Number.isFinite(entry?.longitude) ? entry : undefined;
  } catch {
    return undefined;
  }
}

const toSchoolMapPin = ({ id, name, short_name, type }: PublicSchool, entry: GeocodeCacheEntry): SchoolMapPin => ({
  ...entry,
  id,
  name,
  short_name,
  type,
});

/** Nothing where the directory has no record of a school. */
const findRecord = (id: string) =>
  fetchSchoolDetail(id).catch((error) => {
    if (!isRefusal(error)) throw error;
    return undefined;
  });

/**
 * Finds out where schools stand, each as soon as its own record has come: first those that the phone remembers. The others
 * are searched for one after the other, and their records come no sooner than that. Fails in the end when some answers did
 * not come: it is worth trying again with the schools that are not settled.
 */
export async function buildSchoolMapPins(ids: string[], regionName: string, { isWanted, onSettled }: Listener) {
  const stored = await store.multiGet(ids.map((id) => KEY_PREFIX + id)).catch(() => undefined);
  const entries = new Map(ids.map((id) => [id, readEntry(stored?.[KEY_PREFIX + id])]));
  const waiting = [...ids.filter((id) => entries.get(id)), ...ids.filter((id) => !entries.get(id))];

  // One school after the other: the first stands on the map before the next is looked for.
  let lastSearch: Promise<unknown> = Promise.resolve();
  const search = (school: PublicSchool) => {
    const found = lastSearch.then(() => geocodeSchool(school, regionName, isWanted));
    lastSearch = found.catch(() => undefined);
    return found;
  };
  const findEntry = async (id: string, address: string, school: PublicSchool) => {
    const known = entries.get(id);
    if (known?.address === address) return known;
    const point = await search(school);
    const entry = point && { address, latitude: point.lat, longitude: point.lng };
    if (entry) await store.setItem(KEY_PREFIX + id, JSON.stringify(entry)).catch(() => undefined);
    return entry;
  };
  let isComplete = true;
  const settle = async (id: string) => {
    try {
      const school = await findRecord(id);
      const address = school?.address?.trim();
      const entry = school && address ? await findEntry(id, address, school) : undefined;
      onSettled(id, school && entry && toSchoolMapPin(school, entry));
    } catch {
      isComplete = false;
    }
  };
  await fewAtOnce(() => (isWanted() ? waiting.shift() : undefined), settle);
  if (!isComplete) throw new Error('Some answers did not come.');
}
