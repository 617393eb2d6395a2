import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { FailedLoad } from '@/components/FailedLoad';
import { Touchable } from '@/components/Touchable';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, inkOf, Radius, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import { overMap } from './overMap';
import type { MapScreenState } from './useMapScreen';

/** How many schools have been looked for; nothing before it is known how many there are. */
export function PlacingProgress({ pins, status }: Pick<MapScreenState, 'pins' | 'status'>) {
  const { t } = useAppTranslation();
  if (status !== 'placing') return null;
  return <AppText look="detail">{t('public.map.placingPins', { done: pins.done, total: pins.total })}</AppText>;
}

/** Lies over the map until there is something on it, and lets all touches through. */
export function MapVeil({ state }: { state: MapScreenState }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { status, isLocating, pins } = state;
  const isBusy = isLocating || status === 'loading' || status === 'placing';
  if (!isBusy || pins.pins.length > 0) return null;
  return (
    <View style={styles.veil}>
      <View style={styles.progress}>
        <ActivityIndicator size="large" color={TeacherColors.headerBackground} aria-label={t('common.loading')} />
        <PlacingProgress {...state} />
      </View>
    </View>
  );
}

/** Says below the buttons why the map is empty, or that more schools are to come. */
export function MapNotice({ state }: { state: MapScreenState }) {
  const { status, pins, isLocating, retry } = state;
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  if (status === 'failed' && pins.pins.length > 0) {
    return (
      <Touchable onPress={retry} style={[styles.pill, styles.retry]}>
        <AppText look="detail">{t('common.loadFailed')}</AppText>
        <AppText look="detail" style={styles.link}>
          {t('common.retry')}
        </AppText>
      </Touchable>
    );
  }
  if (status === 'failed') {
    return (
      <View style={styles.notice}>
        <FailedLoad isSmall onRetry={retry} />
      </View>
    );
  }
  if (status === 'placing' && pins.pins.length > 0) {
    return (
      <View style={[styles.pill, styles.untouchable]}>
        <ActivityIndicator size="small" color={TeacherColors.headerBackground} />
        <PlacingProgress {...state} />
      </View>
    );
  }
  if (status !== 'ready' || isLocating || pins.pins.length > 0) return null;
  return (
    <View style={styles.notice}>
      <AppText look="body" style={styles.text}>
        {t('public.map.noSchoolsOnMap')}
      </AppText>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.isDark ? 'rgba(18, 18, 18, 0.5)' : 'rgba(232, 244, 253, 0.65)',
    pointerEvents: 'none',
  },
  progress: {
    alignItems: 'center',
    gap: Spacing.sm,
    padding: Spacing.md,
    borderRadius: Radius.lg,
    ...overMap(colors),
  },
  pill: {
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    gap: Spacing.sm,
    paddingHorizontal: 14,
    paddingVertical: Spacing.sm,
    borderRadius: Radius.full,
    ...overMap(colors),
  },
  untouchable: { pointerEvents: 'none' },
  retry: { flexWrap: 'wrap', alignContent: 'center', minHeight: 44 },
  link: { color: inkOf(TeacherColors.headerBackground, colors), fontFamily: FontFamily.semiBold },
  notice: {
    padding: Spacing.md,
    borderRadius: Radius.lg,
    ...overMap(colors),
  },
  text: { textAlign: 'center' },
}));
