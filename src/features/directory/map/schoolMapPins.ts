import type { GeoPoint } from '@/platform/locationTypes';
import { store } from '@/platform/store';
import { fetchSchoolDetailsMap } from '../directoryClient';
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

/**
 * Finds out where schools stand: from what the phone remembers at once, then by asking for one after the other. Fails in
 * the end when some answers did not come: it is worth trying again with the schools that are not settled.
 */
export async function buildSchoolMapPins(ids: string[], regionName: string, { isWanted, onSettled }: Listener) {
  const [stored, details] = await Promise.all([
    store.multiGet(ids.map((id) => KEY_PREFIX + id)).catch(() => undefined),
    fetchSchoolDetailsMap(ids),
  ]);
  let isComplete = ids.every((id) => details.has(id));

  const unknown: { id: string; key: string; school: PublicSchool; address: string }[] = [];
  for (const id of ids.filter((id) => details.has(id))) {
    const key = KEY_PREFIX + id;
    const school = details.get(id);
    const address = school?.address?.trim();
    const entry = readEntry(stored?.[key]);
    if (!school || !address) onSettled(id);
    else if (entry?.address === address) onSettled(id, toSchoolMapPin(school, entry));
    else unknown.push({ id, key, school, address });
  }
  for (const { id, key, school, address } of unknown) {
    if (!isWanted()) return;
    try {
      const point = await geocodeSchool(school, regionName, isWanted);
      const entry = point && { address, latitude: point.lat, longitude: point.lng };
      if (entry) await store.setItem(key, JSON.stringify(entry)).catch(() => undefined);
      onSettled(id, entry && toSchoolMapPin(school, entry));
    } catch {
      isComplete = false;
    }
  }
  if (!isComplete) throw new Error('Some answers did not come.');
}
