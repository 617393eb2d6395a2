import { fetchJson, isRefusal } from '@/core/http/fetchJson';
import { numberOf, record, rows, textOf, type ValueOf } from '@/core/reading/readers';
import { ENV, getMapSettings } from '@/core/session/config';
import type { GeoPoint } from '@/platform/locationTypes';
import { userAgent } from '@/platform/userAgent';
import type { PublicSchool } from '../directoryTypes';
import { sendInTurn } from './sendInTurn';

const LONGEST_WAIT_MS = 15_000;

const readPlaces = rows(record({ class: textOf, type: textOf, lat: numberOf, lon: numberOf }));
type FoundPlace = ValueOf<typeof readPlaces>[number];

type PlaceToFind = Pick<PublicSchool, 'name' | 'short_name' | 'address'>;

/** What to search for, the most promising first. */
export function buildGeocodeQueries(school: PlaceToFind, regionName: string): string[] {
  const names = [school.name, school.short_name].filter(Boolean);
  const { address } = school;
  const queries = [
    ...names.map((name) => `${name}, ${regionName}, Myanmar`),
    ...names.map((name) => `${name}, ${address}`),
    `${address}, ${regionName}, Myanmar`,
    address,
  ];
  return [...new Set(queries.map((query) => query.trim()))];
}

function scoreOf({ class: kind, type }: FoundPlace) {
  if (kind === 'amenity' && (type === 'school' || type === 'college')) return 100;
  if (kind === 'building') return 80;
  return kind === 'highway' ? 20 : 50;
}

/** The position of the place that looks most like a school; the others don't count, even when it has none. */
export function pickPlace(found: unknown): GeoPoint | undefined {
  const [best] = readPlaces(found).sort((a, b) => scoreOf(b) - scoreOf(a));
  return best?.lat && best.lon ? { lat: best.lat, lng: best.lon } : undefined;
}

async function search(query: string): Promise<GeoPoint | undefined> {
  const { geocoderUrl, geocoderContact } = getMapSettings();
  const url = `${geocoderUrl}?q=${encodeURIComponent(query)}&format=json&limit=5&addressdetails=0`;
  const purpose = ['public map', geocoderContact].filter(Boolean).join('; ');
  const headers = { Accept: 'application/json', ...userAgent(`${ENV.APP_NAME}/1.0 (${purpose})`) };
  return pickPlace(await fetchJson(url, LONGEST_WAIT_MS, { headers }));
}

/**
 * Searches for a school in one way after the other, as long as somebody waits for it. Fails when no answer comes: the next
 * way would find a less certain place.
 */
export async function geocodeSchool(school: PlaceToFind, regionName: string, isWanted: () => boolean) {
  for (const query of buildGeocodeQueries(school, regionName)) {
    const point = await sendInTurn(isWanted, () => search(query)).catch((error) => {
      if (!isRefusal(error)) throw error;
      return undefined;
    });
    if (point || !isWanted()) return point;
  }
  return undefined;
}
