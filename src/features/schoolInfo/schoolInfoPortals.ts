import { getLocalizedValue } from '@/i18n/localizedFields';
import type { SchoolInfoRecord } from './schoolInfoRecord';
import { schoolInfoService } from './schoolInfoService';

export const SCHOOL_INFO_ACCENT = '#14B8A6';

/** In what roles differ when they look at their school. */
export type SchoolInfoPortal = {
  getSchoolInfo: () => Promise<SchoolInfoRecord>;
  loadsWithLanguage: boolean;
  /** The name in the footer. */
  nameOf: (info: SchoolInfoRecord) => string;
  /** Colour of the strip behind the clock; without it that of the page. */
  statusBarColor?: string;
};

const familyPortal = (role: 'guardian' | 'teacher'): SchoolInfoPortal => ({
  getSchoolInfo: () => schoolInfoService.getForFamily(role),
  loadsWithLanguage: false,
  nameOf: (info) => info.school_name,
  statusBarColor: SCHOOL_INFO_ACCENT,
});

const officePortal = (role: 'staff' | 'admin'): SchoolInfoPortal => ({
  getSchoolInfo: () => schoolInfoService.getForOffice(role),
  loadsWithLanguage: true,
  nameOf: (info) => getLocalizedValue(info, 'school_name'),
});

export const SCHOOL_INFO_PORTALS = {
  guardian: familyPortal('guardian'),
  teacher: familyPortal('teacher'),
  staff: officePortal('staff'),
  admin: officePortal('admin'),
};
