import X from 'lucide-react-native/icons/x';
import { ActivityIndicator, StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontWeight, moderateScale, Radius } from '@/theme';
import { AppModal } from '../AppModal';
import { AppText } from '../AppText';
import { Touchable } from '../Touchable';
import { ZoomableImage } from './ZoomableImage';

type Props = {
  visible: boolean;
  imageUrl?: string | null;
  title?: string | null;
  onClose: () => void;
  /** Without it there is no button to save the picture. */
  onDownload?: () => void;
  downloadLabel?: string;
  isDownloading?: boolean;
  /** The picture cannot be shown. */
  onError?: () => void;
};

/** Shows one picture over the whole screen. */
export function AttachmentViewerModal({
  visible,
  imageUrl,
  title,
  onClose,
  onDownload,
  downloadLabel = 'Save to Gallery',
  isDownloading = false,
  onError,
}: Props) {
  const { t } = useAppTranslation();
  const { top, bottom } = useSafeAreaInsets();

  return (
    <AppModal visible={visible} animationType="fade" onRequestClose={onClose}>
      <StatusBar barStyle="light-content" />
      <View style={styles.backdrop}>
        <View style={[styles.image, { marginTop: top + moderateScale(64) }]}>
          {!!imageUrl && <ZoomableImage uri={imageUrl} onError={onError} />}
        </View>
        {!!title && (
          <AppText style={[styles.title, { top: top + moderateScale(16) }]} numberOfLines={1}>
            {title}
          </AppText>
        )}
        <Touchable
          aria-label={t('common.close')}
          onPress={onClose}
          hitSlop={moderateScale(8)}
          style={[styles.control, styles.close, { top: top + moderateScale(12) }]}
        >
          <X size={moderateScale(22)} color="#FFFFFF" />
        </Touchable>
        {onDownload && (
          <Touchable
            aria-label={downloadLabel}
            aria-busy={isDownloading}
            disabled={isDownloading}
            onPress={onDownload}
            style={[styles.control, styles.download, { bottom: bottom + moderateScale(24) }]}
          >
            {isDownloading ? (
              <ActivityIndicator size="small" color="#FFFFFF" />
            ) : (
              <AppText style={styles.downloadText}>{['⬇', downloadLabel].join('  ')}</AppText>
            )}
          </Touchable>
        )}
      </View>
    </AppModal>
  );
}

export { AttachmentViewerModal as ImageViewerModal };

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.95)' },
  // Below the title and the close button, which would be lost on a bright picture.
  image: { flex: 1 },
  title: {
    position: 'absolute',
    left: moderateScale(56),
    right: moderateScale(56),
    textAlign: 'center',
    color: '#FFFFFF',
    fontFamily: FontFamily.semiBold,
    fontWeight: FontWeight.semiBold,
    fontSize: moderateScale(14),
    pointerEvents: 'none',
  },
  control: { position: 'absolute', alignItems: 'center', justifyContent: 'center', borderRadius: Radius.full },
  close: {
    right: moderateScale(16),
    width: moderateScale(40),
    height: moderateScale(40),
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  download: {
    backgroundColor: 'rgba(58, 58, 60, 0.9)',
    alignSelf: 'center',
    minHeight: moderateScale(44),
    paddingHorizontal: moderateScale(20),
    paddingVertical: moderateScale(10),
  },
  downloadText: {
    color: '#FFFFFF',
    fontFamily: FontFamily.medium,
    fontWeight: FontWeight.medium,
    fontSize: moderateScale(14),
  },
});
