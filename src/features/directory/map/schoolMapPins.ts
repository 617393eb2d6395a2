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

/** The schools of which all is known by their ids as texts, with their pins where they have one. */
export type SettledSchools = Map<string, SchoolMapPin | undefined>;

type Listener = {
  /** Once nobody waits any longer, no more is sent. */
  isWanted: () => boolean;
  onSettled: (news: SettledSchools) => void;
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

const toSchoolMapPin = ({ id, name, short_name, type }: SchoolSummary, entry: GeocodeCacheEntry): SchoolMapPin => ({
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

/** Places a school by its record: nowhere if the directory has none, or if nobody finds its address. */
async function placeSchool(
  id: string,
  search: (school: PublicSchool) => Promise<GeoPoint | undefined>,
  known?: GeocodeCacheEntry,
) {
  const school = await findRecord(id);
  const address = school?.address.trim();
  if (!school || !address) return undefined;
  if (known?.address === address) return toSchoolMapPin(school, known);
  const point = await search(school);
  if (!point) return undefined;
  const entry = { address, latitude: point.lat, longitude: point.lng };
  await store.setItem(KEY_PREFIX + id, JSON.stringify(entry)).catch(() => undefined);
  return toSchoolMapPin(school, entry);
}

/** For a school that somebody looks at: it may have moved since it was found. */
export const placeAnew = (pin: SchoolMapPin, regionName: string) =>
  placeSchool(String(pin.id), (school) => geocodeSchool(school, regionName, () => true), pin);

/**
 * Finds out where schools stand. Those that the phone remembers come at once, all together: to ask first whether each still
 * has its address would take minutes. The others are searched for one after the other, and their records come no sooner than
 * that. Fails in the end when some answers did not come: it is worth trying again with the schools that are not settled.
 */
export async function buildSchoolMapPins(
  schools: SchoolSummary[],
  regionName: string,
  { isWanted, onSettled }: Listener,
) {
  const stored = await store.multiGet(schools.map(({ id }) => KEY_PREFIX + id)).catch(() => undefined);
  const remembered: SettledSchools = new Map();
  const unknown: string[] = [];
  for (const school of schools) {
    const entry = readEntry(stored?.[KEY_PREFIX + school.id]);
    if (entry) remembered.set(String(school.id), toSchoolMapPin(school, entry));
    else unknown.push(String(school.id));
  }
  if (remembered.size > 0) onSettled(remembered);

  // One school after the other: the first stands on the map before the next is looked for.
  let lastSearch: Promise<unknown> = Promise.resolve();
  const search = (school: PublicSchool) => {
    const found = lastSearch.then(() => geocodeSchool(school, regionName, isWanted));
    lastSearch = found.catch(() => undefined);
    return found;
  };
  let isComplete = true;
  const settle = async (id: string) => {
    try {
      onSettled(new Map([[id, await placeSchool(id, search)]]));
    } catch {
      isComplete = false;
    }
  };
  await fewAtOnce(unknown, settle, isWanted);
  if (!isComplete) throw new Error('Some answers did not come.');
}
