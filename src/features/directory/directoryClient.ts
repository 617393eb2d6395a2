import { apiPath } from '@/core/http/apiPath';
import { askControlPlane } from '@/core/http/askControlPlane';
import { Refused } from '@/core/http/fetchJson';
import { fewAtOnce } from '@/core/http/fewAtOnce';
import { field, type Reader } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';
import { isRecent } from '@/dates/isRecent';
import {
  type ListedSchool,
  type PublicSchool,
  readBanners,
  readPublicHome,
  readSchool,
  readSchools,
  type SchoolSummary,
} from './directoryTypes';
import { listNameOf } from './schoolTexts';

const LONGEST_WAIT_MS = 15_000;
const LIST_LIFETIME_MS = 5 * 60_000;
const DETAIL_LIFETIME_MS = 30 * 60_000;

/** Keeps answers while the app runs, each for a time. */
function createMemory<Value>(lifetimeMs: number) {
  const entries = new Map<string, { value: Value; storedAt: number }>();
  return {
    get(key: string) {
      const entry = entries.get(key);
      return entry && isRecent(entry.storedAt, lifetimeMs) ? entry.value : undefined;
    },
    set: (key: string, value: Value) => entries.set(key, { value, storedAt: Date.now() }),
  };
}
const lists = createMemory<SchoolSummary[]>(LIST_LIFETIME_MS);
const details = createMemory<PublicSchool>(DETAIL_LIFETIME_MS);

/** Fails when the directory refuses or does not answer, so that nobody takes that for an empty answer. */
const ask = <Value>(path: string, read: Reader<Value>) =>
  askControlPlane(`/api/app/bypass/${path}`, field('data', read), { longestWaitMs: LONGEST_WAIT_MS });

function dedupeSchoolsById<School extends SchoolSummary>(schools: School[]): School[] {
  const known = new Map<string, School>();
  for (const school of schools) if (!known.has(String(school.id))) known.set(String(school.id), school);
  return [...known.values()];
}

/** What came of several lists, and whether that is all; without any of them it has failed. */
async function joinLists<School extends SchoolSummary>(getLists: (() => Promise<School[]>)[]) {
  const lists: School[][] = [];
  const failures: unknown[] = [];
  await fewAtOnce([...getLists.entries()], async ([place, getList]) => {
    try {
      lists[place] = await getList();
    } catch (error) {
      failures.push(error);
    }
  });
  if (failures.length > 0 && failures.length === getLists.length) throw failures[0];
  return { schools: dedupeSchoolsById(lists.flat()), isComplete: failures.length === 0 };
}

export const fetchPublicHomeData = () => ask('home', readPublicHome);

/** Those that have a picture. */
export const fetchBanners = async () => (await ask('banners', readBanners)).filter(({ image }) => image);

/** The schools of a category ("GOV", "IS") in a region. */
export async function fetchSchools(category: string, region: string): Promise<SchoolSummary[]> {
  const wanted = region.toLowerCase();
  const key = `${category}:${wanted}`;
  const known = lists.get(key);
  if (known) return known;
  const query = `category=${encodeURIComponent(category)}&region=${encodeURIComponent(wanted)}`;
  const schools = dedupeSchoolsById(await ask(`schools?${query}`, readSchools));
  lists.set(key, schools);
  return schools;
}

export const fetchSchoolsByRegion = (region: string) =>
  joinLists([() => fetchSchools('IS', region), () => fetchSchools('GOV', region)]);

/** All schools of the directory by their short names, each with its region and category. */
export async function fetchAllSchools() {
  const { regions, categories } = await fetchPublicHomeData();
  if (categories.length === 0) throw new Error('The directory names no categories.');
  const getLists = regions.flatMap(({ name: region }) =>
    categories.map(
      ({ code: category }) =>
        async (): Promise<ListedSchool[]> =>
          (await fetchSchools(category, region)).map((school) => ({ ...school, region, category })),
    ),
  );
  const { schools, isComplete } = await joinLists(getLists);
  // One for thousands of schools: `localeCompare` would make another one each time.
  const { compare } = new Intl.Collator();
  schools.sort((a, b) => compare(listNameOf(a), listNameOf(b)));
  return { schools, isComplete };
}

/** The whole record of a school. */
export async function fetchSchoolDetail(id: RecordId): Promise<PublicSchool> {
  const known = details.get(String(id));
  if (known) return known;
  const school = await ask(apiPath`schools/${id}`, readSchool);
  // Some servers send an empty list for a record that they don't have.
  if (!school.id) throw new Refused(404);
  details.set(String(id), school);
  return school;
}
