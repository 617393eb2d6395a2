import { type AxiosRequestConfig, isAxiosError } from 'axios';
import { ExplainedError, serverMessageOf } from '@/core/http/apiErrors';
import { client } from '@/core/http/client';
import { dataOf } from '@/core/http/replies';
import type { ApiResponse } from '@/core/session/types';
import { getLocalizedValue } from '@/i18n/localizedFields';
import {
  mapAdminSchoolInfoToSchoolInfo,
  mapStaffSchoolInfoToSchoolInfo,
  readSchoolInfo,
  type SentRecord,
} from './schoolInfoRecord';
import type { SchoolInfoRecord } from './schoolInfoTypes';

type SchoolInfoPortal = {
  path: string;
  request?: AxiosRequestConfig;
  read: (sent: SentRecord) => SchoolInfoRecord;
  /** What the screen says of a failure; "" for the common text. */
  explain: (error: unknown) => string;
  loadsWithLanguage: boolean;
  /** The name in the footer. */
  nameOf: (info: SchoolInfoRecord) => string;
  /** Of the strip behind the clock; without it that of the page. */
  statusBarColor?: string;
};

export const SCHOOL_INFO_ACCENT = '#14B8A6';

const guardian: SchoolInfoPortal = {
  path: '/guardian/school-info',
  read: readSchoolInfo,
  explain: (error) => (error instanceof ExplainedError ? error.message : ''),
  loadsWithLanguage: false,
  nameOf: (info) => info.school_name,
  statusBarColor: SCHOOL_INFO_ACCENT,
};

const staff: SchoolInfoPortal = {
  path: '/staff/school/info',
  read: mapStaffSchoolInfoToSchoolInfo,
  explain: serverMessageOf,
  loadsWithLanguage: true,
  nameOf: (info) => getLocalizedValue(info, 'school_name'),
};

const isMissing = (error: unknown) => isAxiosError(error) && error.response?.status === 404;

/** In what the roles differ when they look at their school. */
export const SCHOOL_INFO_PORTALS = {
  guardian,
  // Teachers read the guardians' address. A refusal must not switch one who is also a parent to the guardians' side.
  teacher: { ...guardian, request: { _contextRepaired: true } },
  staff,
  admin: {
    ...staff,
    path: '/admin/school/info',
    read: mapAdminSchoolInfoToSchoolInfo,
    explain: (error: unknown) => (isMissing(error) ? 'School information not found' : serverMessageOf(error)),
  },
} satisfies Record<string, SchoolInfoPortal>;

export type SchoolInfoPortalName = keyof typeof SCHOOL_INFO_PORTALS;

/** A failure takes the place of what was shown before, so it is an answer like any other. */
type SchoolInfoAnswer = { info?: SchoolInfoRecord; reason?: string };

export async function getSchoolInfo({ path, request, read, explain }: SchoolInfoPortal): Promise<SchoolInfoAnswer> {
  try {
    const { data: reply } = await client.get<ApiResponse<SentRecord>>(path, request);
    return { info: read(await dataOf(reply)) };
  } catch (error) {
    return { reason: explain(error) };
  }
}
