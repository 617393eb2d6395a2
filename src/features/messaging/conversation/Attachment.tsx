import { Image } from 'expo-image';
import FileText from 'lucide-react-native/icons/file-text';
import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { secureUrl } from '@/platform/secureUrl';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { Bubble, HOLD_MS } from './Bubble';
import type { ShownAttachment } from './shownMessage';

type AttachmentProps = {
  attachment: ShownAttachment;
  isOwn: boolean;
  onOpen: (url: string) => void;
  onHold: () => void;
};

/** A picture opens at a tap; of any other file only the name is shown. */
export function Attachment({ attachment, isOwn, onOpen, onHold }: AttachmentProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { url, name, isImage } = attachment;
  if (!isImage) {
    const color = isOwn ? colors.white : colors.textPrimary;
    return (
      <Bubble isOwn={isOwn} label={name} onHold={onHold}>
        <View style={styles.file}>
          <View>
            <FileText size={moderateScale(20)} color={color} />
          </View>
          <AppText style={[styles.name, { color }]}>{name}</AppText>
        </View>
      </Bubble>
    );
  }
  return (
    <Pressable
      role="button"
      aria-label={name}
      delayLongPress={HOLD_MS}
      onPress={() => onOpen(url)}
      onLongPress={onHold}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <Image source={secureUrl(url)} contentFit="cover" style={styles.picture} />
    </Pressable>
  );
}

const createStyles = styleFactory((colors) => ({
  file: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  name: { flexShrink: 1, minWidth: 0, fontFamily: FontFamily.medium, fontSize: moderateScale(FontSize.base) },
  picture: { width: 200, height: 150, borderRadius: Radius.lg, backgroundColor: colors.backgroundTertiary },
  pressed: { opacity: 0.8 },
}));
