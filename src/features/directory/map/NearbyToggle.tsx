import { AppText } from '@/components/AppText';
import { Touchable } from '@/components/Touchable';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Radius, styleFactory, useTheme } from '@/theme';
import { NEARBY_KM } from './nearbySchools';
import { overMap } from './overMap';

type NearbyToggleProps = {
  isOpen: boolean;
  /** The panel lists what is near the visitor, not the whole region. */
  isAboutNearby: boolean;
  pinCount: number;
  hasPosition: boolean;
  onPress: () => void;
};

/** Opens and closes the panel. */
export function NearbyToggle({ isOpen, isAboutNearby, pinCount, hasPosition, onPress }: NearbyToggleProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const hint = hasPosition ? t('public.map.withinKm', { km: NEARBY_KM }) : t('public.map.allSchoolsSubtitle');
  return (
    <Touchable aria-expanded={isOpen} onPress={onPress} style={[styles.button, isOpen && styles.open]}>
      <AppText look="label">{t(isAboutNearby ? 'public.map.schoolsNearMe' : 'public.map.allSchools')}</AppText>
      <AppText look="detail">{pinCount > 0 ? t('public.map.allSchoolsCount', { count: pinCount }) : hint}</AppText>
    </Touchable>
  );
}

const createStyles = styleFactory((colors) => ({
  button: {
    maxWidth: '58%',
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: Radius.md,
    ...overMap(colors),
  },
  open: { backgroundColor: colors.isDark ? colors.infoBg : '#E8F4FD' },
}));
