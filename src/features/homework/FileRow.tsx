import { Image } from 'expo-image';
import FileText from 'lucide-react-native/icons/file-text';
import X from 'lucide-react-native/icons/x';
import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';

type FileRowProps = {
  name: string;
  size: string;
  /** Only photos have one. */
  pictureUri?: string;
  /** It is on its way to the school already. */
  isLocked?: boolean;
  onRemove: () => void;
};

/** A picked file, which can still be taken out. */
export function FileRow({ name, size, pictureUri, isLocked = false, onRemove }: FileRowProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <Card style={styles.row}>
      {pictureUri ? (
        <Image source={pictureUri} contentFit="cover" style={styles.picture} />
      ) : (
        <View style={styles.picture}>
          <FileText size={moderateScale(24)} color={colors.error} />
        </View>
      )}
      <View style={styles.texts}>
        <AppText look="label" numberOfLines={1}>
          {name}
        </AppText>
        <AppText look="detail">{size}</AppText>
      </View>
      <Pressable
        role="button"
        aria-label={`${t('common.remove')} ${name}`}
        disabled={isLocked}
        onPress={onRemove}
        style={({ pressed }) => [styles.remove, (pressed || isLocked) && styles.faded]}
      >
        <X size={moderateScale(20)} color={colors.error} />
      </Pressable>
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 10 },
  picture: {
    width: moderateScale(48),
    height: moderateScale(48),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.sm,
    backgroundColor: colors.backgroundTertiary,
  },
  texts: { flex: 1, gap: 2 },
  remove: { width: moderateScale(44), height: moderateScale(44), alignItems: 'center', justifyContent: 'center' },
  faded: { opacity: 0.5 },
}));
