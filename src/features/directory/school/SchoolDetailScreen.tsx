import { View } from 'react-native';
import { LoadedPage } from '@/components/LoadedPage';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { styleFactory, TeacherColors, useTheme } from '@/theme';
import { fetchSchoolDetail } from '../directoryClient';
import type { SchoolSummary } from '../directoryTypes';
import { PublicHeader } from '../PublicHeader';
import type { SchoolDetailParams } from '../routes';
import { ContactNumbers } from './ContactNumbers';
import { SchoolFacts } from './SchoolFacts';
import { SchoolNameCard } from './SchoolNameCard';

async function getSchool(chosen: SchoolSummary | undefined) {
  if (!chosen) throw new Error('No school was chosen.');
  return fetchSchoolDetail(chosen.id);
}

/** Everything that the directory knows of a school, and how to reach it. */
export function SchoolDetailScreen({ route }: Pick<ScreenProps<SchoolDetailParams, 'SchoolDetail'>, 'route'>) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const chosen = route.params?.school;
  const load = useKeyedLoad(String(chosen?.id), () => getSchool(chosen));
  const names = [load.data?.short_name, load.data?.name, chosen?.short_name, chosen?.name];
  return (
    <View style={styles.screen}>
      <PublicHeader title={names.find(Boolean) || t('public.schoolDetail.schoolInformation')} />
      <LoadedPage load={load} failedText={t('public.schoolDetail.loadError')} color={TeacherColors.headerBackground}>
        {(school) => (
          <>
            <SchoolNameCard school={school} />
            <SchoolFacts school={school} />
            <ContactNumbers school={school} />
          </>
        )}
      </LoadedPage>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({ screen: { flex: 1, backgroundColor: colors.background } }));
