import { LoadedPage } from '@/components/LoadedPage';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { StudentFacts } from '../shared/StudentFacts';
import type { TeacherStudentProfile } from './studentTypes';

/** All that the school keeps about the student. */
export function ProfileTab({ load }: { load: KeyedLoad<TeacherStudentProfile> }) {
  const { t } = useAppTranslation();
  return (
    <LoadedPage load={load}>
      {(profile) => (
        <StudentFacts
          record={{ ...profile, current_class: profile.current_class || profile.class?.section || '' }}
          missingText={t('studentProfile.notAvailable')}
          hasAge
        />
      )}
    </LoadedPage>
  );
}
