import { fetchJson } from '@/core/http/fetchJson';
import { ENV, getMapSettings } from '@/core/session/config';
import { listOf } from '@/core/session/listOf';
import type { GeoPoint } from '@/platform/locationTypes';
import { userAgent } from '@/platform/userAgent';
import type { PublicSchool } from '../directoryTypes';
import { sendInTurn } from './sendInTurn';

const LONGEST_WAIT_MS = 15_000;

type FoundPlace = { class?: string; type?: string; lat?: string; lon?: string };

/** What to search for, the most promising first. */
export function buildGeocodeQueries(school: PublicSchool, regionName: string): string[] {
  const names = [school.name, school.short_name].filter(Boolean);
  const address = school.address ?? '';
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
export function pickPlace(places: FoundPlace[]): GeoPoint | undefined {
  const [best] = [...places].sort((a, b) => scoreOf(b) - scoreOf(a));
  if (!best?.lat || !best.lon) return undefined;
  const point = { lat: Number.parseFloat(best.lat), lng: Number.parseFloat(best.lon) };
  return Number.isFinite(point.lat) && Number.isFinite(point.lng) ? point : undefined;
}

async function search(query: string): Promise<GeoPoint | undefined> {
  const { geocoderUrl, geocoderContact } = getMapSettings();
  const url = `${geocoderUrl}?q=${encodeURIComponent(query)}&format=json&limit=5&addressdetails=0`;
  const purpose = ['public map', geocoderContact].filter(Boolean).join('; ');
  const headers = { Accept: 'application/json', ...userAgent(`${ENV.APP_NAME}/1.0 (${purpose})`) };
  return pickPlace(listOf<FoundPlace>(await fetchJson(url, LONGEST_WAIT_MS, { headers })));
}

/** Searches for a school in one way after the other, as long as somebody waits for it. */
export async function geocodeSchool(school: PublicSchool, regionName: string, isWanted: () => boolean) {
  for (const query of buildGeocodeQueries(school, regionName)) {
    const point = await sendInTurn(isWanted, () => search(query)).catch(() => undefined);
    if (point || !isWanted()) return point;
  }
  return undefined;
}
