import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { LoadedList } from '@/components/LoadedList';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, TeacherColors } from '@/theme';
import type { SchoolSummary } from '../directoryTypes';
import { PlacingProgress } from './MapStatus';
import { listWithoutMap } from './nearbySchools';
import { RecenterButton } from './RecenterButton';
import { SchoolRow } from './SchoolRow';
import type { MapScreenState } from './useMapScreen';

type SchoolsWithoutMapProps = { state: MapScreenState; onSchoolPress: (school: SchoolSummary) => void };

/** Takes the place of the map where none can be drawn. */
export function SchoolsWithoutMap({ state, onSchoolPress }: SchoolsWithoutMapProps) {
  const { t } = useAppTranslation();
  const { load, schools, pins, location, status } = state;
  return (
    <LoadedList
      load={load}
      data={listWithoutMap(schools, pins.pins, location.coords, status !== 'placing')}
      keyExtractor={({ school }) => String(school.id)}
      renderItem={({ item }) => <SchoolRow {...item} onPress={onSchoolPress} />}
      ItemSeparatorComponent={null}
      color={TeacherColors.headerBackground}
      emptyText={t('public.map.noSchoolsInRegion')}
      ListHeaderComponent={
        <View style={styles.header}>
          <View style={styles.texts}>
            <AppText role="heading" look="heading">
              {t('public.map.allSchoolsTitle')}
            </AppText>
            {load.data ? (
              <AppText look="detail">{t('public.map.allSchoolsCount', { count: schools.length })}</AppText>
            ) : null}
            <PlacingProgress pins={pins} status={status} />
          </View>
          <RecenterButton isLocating={state.isLocating} onPress={state.locateAgain} />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: Spacing.md },
  texts: { flex: 1, gap: 2 },
});
