import { View } from 'react-native';
import { LoadedPage } from '@/components/LoadedPage';
import { Screen } from '@/components/Screen';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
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
    <Screen>
      <PublicHeader title={names.find(Boolean) || t('public.schoolDetail.schoolInformation')} />
      {chosen && load.hasFailed && !load.data ? (
        // A school that has left the directory can still be taken off the favourites.
        <View style={styles.known}>
          <SchoolNameCard school={chosen} />
        </View>
      ) : null}
      <LoadedPage load={load} failedText={t('public.schoolDetail.loadError')} color={TeacherColors.headerBackground}>
        {(school) => (
          <>
            <SchoolNameCard school={school} />
            <SchoolFacts school={school} />
            <ContactNumbers numbers={school.phones} />
          </>
        )}
      </LoadedPage>
    </Screen>
  );
}

const createStyles = styleFactory(() => ({
  known: { padding: Spacing.md, paddingBottom: 0 },
}));
