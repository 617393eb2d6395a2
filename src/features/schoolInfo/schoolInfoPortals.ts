import { ExplainedError } from '@/core/http/apiErrors';
import { confirm, dataOf } from '@/core/http/replies';
import { i18n } from '@/i18n/i18n';
import { getLocalizedValue } from '@/i18n/localizedFields';
import { mapAdminSchoolInfoToSchoolInfo, mapStaffSchoolInfoToSchoolInfo, readSchoolInfo } from './schoolInfoRecord';
import { schoolInfoService } from './schoolInfoService';
import type { SchoolInfoRecord } from './schoolInfoTypes';

export const SCHOOL_INFO_ACCENT = '#14B8A6';

/** In what roles differ when they look at their school. */
export type SchoolInfoPortal = {
  getSchoolInfo: () => Promise<SchoolInfoRecord>;
  loadsWithLanguage: boolean;
  /** The name in the footer. */
  nameOf: (info: SchoolInfoRecord) => string;
  /** Of the strip behind the clock; without it that of the page. */
  statusBarColor?: string;
};

const familyPortal = (role: 'guardian' | 'teacher'): SchoolInfoPortal => ({
  async getSchoolInfo() {
    const { data } = await confirm(schoolInfoService.getSchoolInfo(role));
    if (!data) throw new ExplainedError(i18n.t('schoolInfo.errorLoading'));
    return readSchoolInfo(data);
  },
  loadsWithLanguage: false,
  nameOf: (info) => info.school_name,
  statusBarColor: SCHOOL_INFO_ACCENT,
});

const officePortal = (role: 'staff' | 'admin', read: typeof readSchoolInfo): SchoolInfoPortal => ({
  getSchoolInfo: async () => read(await dataOf(schoolInfoService.getSchoolInfo(role))),
  loadsWithLanguage: true,
  nameOf: (info) => getLocalizedValue(info, 'school_name'),
});

export const SCHOOL_INFO_PORTALS = {
  guardian: familyPortal('guardian'),
  teacher: familyPortal('teacher'),
  staff: officePortal('staff', mapStaffSchoolInfoToSchoolInfo),
  admin: officePortal('admin', mapAdminSchoolInfoToSchoolInfo),
};
