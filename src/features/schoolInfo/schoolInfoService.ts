import { isAxiosError } from 'axios';
import { ExplainedError, serverMessageOf } from '@/core/http/apiErrors';
import { ask } from '@/core/http/ask';
import { i18n } from '@/i18n/i18n';
import { readSchoolInfoForFamilies, readSchoolInfoForOffice } from './schoolInfoRecord';

export const schoolInfoService = {
  getForFamily: (role: 'guardian' | 'teacher') =>
    // A refusal must not switch a teacher who is also a parent to the guardians' side.
    ask('/guardian/school-info', readSchoolInfoForFamilies, { keepsMembership: role === 'teacher' }).catch((error) => {
      const isAnswer = error instanceof ExplainedError;
      throw new ExplainedError(isAnswer && (error.message || i18n.t('schoolInfo.errorLoading')));
    }),

  getForOffice: (role: 'staff' | 'admin') =>
    ask(`/${role}/school/info`, readSchoolInfoForOffice).catch((error) => {
      const isUnknown = role === 'admin' && isAxiosError(error) && error.response?.status === 404;
      throw new ExplainedError(isUnknown ? 'School information not found' : serverMessageOf(error));
    }),
};
