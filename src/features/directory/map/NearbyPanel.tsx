import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FlatList } from '@/platform/FlatList';
import { Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { NEARBY_KM, type PlacedSchool } from './nearbySchools';
import { overMap } from './overMap';
import { SchoolRow } from './SchoolRow';
import type { SchoolMapPin } from './schoolMapPins';

type NearbyPanelProps = {
  schools: PlacedSchool[];
  areNear: boolean;
  hasPosition: boolean;
  /** All schools have been looked for: if there are none now, there are none. */
  isReady: boolean;
  maxHeight: number;
  onPinPress: (pin: SchoolMapPin) => void;
};

/** The schools near the visitor, or all of the region, over the lower part of the map. */
export function NearbyPanel(props: NearbyPanelProps) {
  const { schools, areNear, hasPosition, isReady, maxHeight, onPinPress } = props;
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const count = schools.length;
  const isShowingAll = !areNear && count > 0;
  const allCount = hasPosition && isShowingAll ? 'public.map.allSchoolsFallback' : 'public.map.allSchoolsCount';
  return (
    <View style={[styles.panel, { maxHeight }]}>
      <View style={styles.heading}>
        <AppText role="heading" look="heading">
          {t(isShowingAll ? 'public.map.allSchoolsTitle' : 'public.map.nearbyTitle', { km: NEARBY_KM })}
        </AppText>
        {isReady || count > 0 ? (
          <AppText look="detail">{t(areNear ? 'public.map.nearbyCount' : allCount, { count, km: NEARBY_KM })}</AppText>
        ) : null}
      </View>
      <FlatList
        data={schools}
        keyExtractor={({ pin }) => String(pin.id)}
        renderItem={({ item: { pin, distanceKm } }) => (
          <SchoolRow school={pin} address={pin.address} distanceKm={distanceKm} onPress={() => onPinPress(pin)} />
        )}
        ListEmptyComponent={
          isReady ? (
            <AppText look="body" style={styles.empty}>
              {t('public.map.noSchoolsOnMap')}
            </AppText>
          ) : null
        }
        contentContainerStyle={styles.rows}
      />
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  panel: {
    borderTopLeftRadius: Radius.xl,
    borderTopRightRadius: Radius.xl,
    ...overMap(colors),
  },
  heading: {
    gap: 2,
    paddingHorizontal: Spacing.md,
    paddingTop: Spacing.md,
    paddingBottom: Spacing.sm,
    borderBottomWidth: 1,
    borderColor: colors.neutral200,
  },
  rows: { paddingHorizontal: Spacing.md },
  empty: { paddingVertical: Spacing.lg, textAlign: 'center' },
}));
