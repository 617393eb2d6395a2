import Heart from 'lucide-react-native/icons/heart';
import { StyleSheet } from 'react-native';
import { HeaderButton } from '@/components/HeaderButton';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Radius } from '@/theme';

type FavoriteHeartButtonProps = { isFavorite: boolean; onPress: () => void };

/** Filled for a favourite. */
export function FavoriteHeartButton({ isFavorite, onPress }: FavoriteHeartButtonProps) {
  const { t } = useAppTranslation();
  return (
    <HeaderButton
      label={t(isFavorite ? 'public.favorites.accessibility.remove' : 'public.favorites.accessibility.add')}
      onPress={onPress}
      style={styles.button}
    >
      <Heart size={26} color="#FFFFFF" fill={isFavorite ? '#FFFFFF' : 'none'} />
    </HeaderButton>
  );
}

const styles = StyleSheet.create({ button: { width: 48, height: 48, borderRadius: Radius.full } });
