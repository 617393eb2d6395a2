import { Image } from 'expo-image';
import X from 'lucide-react-native/icons/x';
import { ScrollView, View } from 'react-native';
import { removeOne } from '@/components/doubleTaps';
import { Touchable } from '@/components/Touchable';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { PickedPicture } from '@/platform/pictureTypes';
import { CommonColors, Radius, Spacing, styleFactory, useTheme } from '@/theme';

type PendingPicturesProps = {
  pictures: PickedPicture[];
  disabled: boolean;
  onRemove: (picture: PickedPicture) => void;
};

/** The pictures that go out with the next message. */
export function PendingPictures({ pictures, disabled, onRemove }: PendingPicturesProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  if (!pictures.length) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.strip}
    >
      {pictures.map((picture) => (
        <View key={picture.uri}>
          <Image source={picture.uri} contentFit="cover" style={styles.picture} accessibilityLabel={picture.name} />
          <Touchable
            aria-label={`${t('common.remove')}: ${picture.name}`}
            disabled={disabled}
            hitSlop={10}
            onPress={() => removeOne(() => onRemove(picture))}
            style={styles.remove}
          >
            <X size={14} color={colors.white} />
          </Touchable>
        </View>
      ))}
    </ScrollView>
  );
}

const createStyles = styleFactory((colors) => ({
  strip: { gap: Spacing.md, paddingHorizontal: Spacing.md, paddingTop: Spacing.md },
  picture: { width: 64, height: 64, borderRadius: Radius.md, backgroundColor: colors.backgroundTertiary },
  remove: {
    position: 'absolute',
    top: -8,
    right: -8,
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    borderWidth: 2,
    borderColor: colors.background,
    backgroundColor: CommonColors.neutral700,
  },
}));
