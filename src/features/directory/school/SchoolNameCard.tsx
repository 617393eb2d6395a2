import { useRef } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { isRecent } from '@/dates/isRecent';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { DOUBLE_TAP_MS } from '@/platform/repeatedAlert';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { DeepBlueFill } from '../DeepBlueFill';
import type { SchoolSummary } from '../directoryTypes';
import { FavoriteHeartButton } from './FavoriteHeartButton';
import { toggleFavoriteSchool } from './favoriteSchools';
import { useFavoriteSchools } from './useFavoriteSchools';

/** The school's name, with the heart that keeps the school on this phone. */
export function SchoolNameCard({ school }: { school: SchoolSummary }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { isFavorite } = useFavoriteSchools();
  const { id, name, short_name, type } = school;
  const shownName = name || short_name;
  const tappedAt = useRef(0);

  const toggleFavorite = async () => {
    // The second of two quick taps would take the first one back.
    if (isRecent(tappedAt.current, DOUBLE_TAP_MS)) return;
    tappedAt.current = Date.now();
    const isNowFavorite = await toggleFavoriteSchool({ id, short_name, type, name });
    if (isNowFavorite === undefined) return;
    const [title, message] = isNowFavorite
      ? [t('public.favorites.addedTitle'), t('public.favorites.addedMessage', { school: shownName })]
      : [t('public.favorites.removedTitle'), t('public.favorites.removedMessage', { school: shownName })];
    showAlert(title, message, [{ text: t('common.ok') }]);
  };

  return (
    <View style={styles.card}>
      <DeepBlueFill />
      <View style={styles.texts}>
        <AppText role="heading" style={styles.name}>
          {shownName}
        </AppText>
        {type ? (
          <View style={styles.badge}>
            <AppText style={styles.type}>{type}</AppText>
          </View>
        ) : null}
      </View>
      <FavoriteHeartButton isFavorite={isFavorite(id)} onPress={toggleFavorite} />
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: Spacing.md,
    padding: 20,
    overflow: 'hidden',
    borderRadius: Radius.lg,
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: 12 },
  name: { color: colors.white, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.xl) },
  badge: {
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: Radius.full,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  type: { color: colors.white, fontFamily: FontFamily.semiBold, fontSize: moderateScale(FontSize.sm) },
}));
