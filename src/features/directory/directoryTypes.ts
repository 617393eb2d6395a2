import { idOf, numberOf, record, requiredRows, rows, textOf, type ValueOf } from '@/core/reading/readers';
import { phonesOf } from './phonesOf';

export const readPublicHome = record({
  regions: requiredRows(record({ id: idOf, name: textOf, code: textOf })),
  /** "GOV" for government schools, "IS" for international and private ones. */
  categories: rows(record({ code: textOf })),
});

export const readBanners = rows(record({ image: textOf, link: textOf }));
export type PublicBanner = ValueOf<typeof readBanners>[number];

const SUMMARY_FIELDS = { id: idOf, name: textOf, short_name: textOf, type: textOf };
/** What lists, favourites and pins know of a school. */
const readSchoolSummary = record(SUMMARY_FIELDS);
export type SchoolSummary = ValueOf<typeof readSchoolSummary>;
export const readSchools = requiredRows(readSchoolSummary);

/** A school as it was when its heart was tapped. */
export const readFavorites = rows(record({ ...SUMMARY_FIELDS, addedAt: numberOf }));
export type FavoriteSchool = ValueOf<typeof readFavorites>[number];

/** For where the schools of all regions and categories come together. */
export type ListedSchool = SchoolSummary & { region: string; category: string };

/** All that the directory says of a school. */
export const readSchool = record({
  ...SUMMARY_FIELDS,
  region: textOf,
  email: textOf,
  /** A sum, or words. */
  fee: textOf,
  address: textOf,
  phones: phonesOf,
});
export type PublicSchool = ValueOf<typeof readSchool>;
