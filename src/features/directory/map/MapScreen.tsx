import MapPin from 'lucide-react-native/icons/map-pin';
import { useCallback } from 'react';
import { AppText } from '@/components/AppText';
import { LoadingView } from '@/components/LoadingView';
import { Screen } from '@/components/Screen';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { inkOf, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import type { SchoolSummary } from '../directoryTypes';
import { PublicHeader } from '../PublicHeader';
import type { MapStackParams } from '../routes';
import { PublicMapView } from './PublicMapView';
import { SchoolsWithoutMap } from './SchoolsWithoutMap';
import { useMapScreen } from './useMapScreen';

/** The schools of the visitor's region on a map, or in a list where there is no map. */
export function MapScreen({ navigation }: ScreenProps<MapStackParams, 'MapMain'>) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const state = useMapScreen();
  const { map, location } = state;

  const openSchool = useCallback(
    (school: SchoolSummary) => navigation.navigate('SchoolDetail', { school }),
    [navigation],
  );

  return (
    <Screen>
      <PublicHeader title={t('public.map.title')} Icon={MapPin} showBackButton={false} />
      {location.noticeKey ? (
        <AppText role="status" look="detail" style={styles.notice}>
          {t(location.noticeKey)}
        </AppText>
      ) : null}
      {!map && <LoadingView color={TeacherColors.headerBackground} />}
      {map?.MapView && <PublicMapView MapView={map.MapView} state={state} onSchoolPress={openSchool} />}
      {map && !map.MapView && <SchoolsWithoutMap state={state} onSchoolPress={openSchool} />}
    </Screen>
  );
}

const createStyles = styleFactory((colors) => ({
  notice: {
    paddingHorizontal: Spacing.md,
    paddingVertical: Spacing.sm,
    color: inkOf('#F59E0B', colors),
    textAlign: 'center',
  },
}));
