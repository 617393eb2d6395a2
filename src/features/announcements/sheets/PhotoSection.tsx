import Check from 'lucide-react-native/icons/check';
import Images from 'lucide-react-native/icons/images';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { NetworkPicture } from '@/components/NetworkPicture';
import { Touchable } from '@/components/Touchable';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import type { GalleryImage } from '../announcementTypes';
import { SheetSection } from './SheetSection';
import type { Sheets } from './useSheets';

type PhotoSectionProps = { images: GalleryImage[]; color: string; saveLabel: string; sheets: Sheets };

/** The photos of an announcement or an event: one opens, several can be chosen and saved together. */
export function PhotoSection({ images, color, saveLabel, sheets }: PhotoSectionProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { chosenUrls } = sheets.opened;
  if (images.length === 0) return null;

  const renderPhoto = ({ url, thumbnailUrl }: GalleryImage, index: number) => {
    const isChosen = chosenUrls?.includes(url);
    return (
      <View key={`${index} ${url}`} style={styles.cell}>
        <Touchable
          role={chosenUrls ? 'checkbox' : 'button'}
          aria-label={`${t('announcement.photos')} ${index + 1}`}
          aria-checked={chosenUrls && isChosen}
          onPress={() => sheets.pressPhoto(url)}
          style={styles.photo}
        >
          <NetworkPicture url={thumbnailUrl}>{null}</NetworkPicture>
          {chosenUrls ? (
            <View style={[styles.veil, isChosen && styles.chosenVeil]}>
              <View style={[styles.box, isChosen && styles.chosenBox]}>
                {isChosen ? <Check size={moderateScale(14)} color={colors.white} /> : null}
              </View>
            </View>
          ) : null}
        </Touchable>
      </View>
    );
  };

  return (
    <SheetSection
      Icon={Images}
      title={`${t('announcement.photos')} (${images.length})`}
      color={color}
      action={
        <Touchable hitSlop={8} onPress={sheets.toggleChoosing} style={[styles.choose, chosenUrls && styles.choosing]}>
          <AppText style={[styles.chooseText, chosenUrls && styles.choosingText]}>
            {chosenUrls ? t('common.cancel') : 'Select'}
          </AppText>
        </Touchable>
      }
    >
      <View style={styles.grid}>{images.map(renderPhoto)}</View>
      {chosenUrls?.length ? (
        <Button
          label={`${saveLabel} (${chosenUrls.length})`}
          isBusy={sheets.isSaving}
          onPress={sheets.saveChosenPhotos}
        />
      ) : null}
    </SheetSection>
  );
}

const GAP = 4;

const createStyles = styleFactory((colors) => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -GAP },
  cell: { width: '33.33%', aspectRatio: 1, padding: GAP },
  photo: { flex: 1, overflow: 'hidden', borderRadius: Radius.sm, backgroundColor: colors.backgroundTertiary },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'flex-end',
    padding: 6,
    borderRadius: Radius.sm,
    backgroundColor: 'rgba(0, 0, 0, 0.1)',
  },
  chosenVeil: { borderWidth: 2, padding: 4, borderColor: colors.primary, backgroundColor: 'rgba(0, 172, 193, 0.2)' },
  box: {
    width: moderateScale(22),
    height: moderateScale(22),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    borderWidth: 2,
    borderColor: '#FFFFFF',
    backgroundColor: 'rgba(255, 255, 255, 0.8)',
  },
  chosenBox: { backgroundColor: colors.primary },
  choose: {
    minHeight: moderateScale(32),
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: Radius.full,
    backgroundColor: colors.backgroundTertiary,
  },
  choosing: { backgroundColor: colors.primary },
  chooseText: { color: colors.textPrimary, fontFamily: FontFamily.medium, fontSize: moderateScale(FontSize.sm) },
  choosingText: { color: colors.white },
}));
