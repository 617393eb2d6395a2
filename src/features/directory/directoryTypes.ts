import type { RecordId } from '@/core/session/types';

type PublicRegion = { id: RecordId; name: string; code?: string };
/** "GOV" for government schools, "IS" for international and private ones. */
type PublicCategory = { code: string };
export type PublicHomeData = { regions: PublicRegion[]; categories: PublicCategory[] };
export type PublicBanner = { id: RecordId; image: string };

/** What lists, favourites and pins know of a school. */
export type SchoolSummary = { id: RecordId; name?: string | null; short_name?: string | null; type?: string | null };

export type PublicSchool = SchoolSummary & {
  region?: string | null;
  /** Only where schools of all categories come together. */
  category?: string;
  email?: string | null;
  fee?: number | string | null;
  address?: string | null;
  phones?: string[] | null;
};
