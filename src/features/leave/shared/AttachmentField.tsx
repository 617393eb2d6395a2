import FileText from 'lucide-react-native/icons/file-text';
import Paperclip from 'lucide-react-native/icons/paperclip';
import X from 'lucide-react-native/icons/x';
import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { isPdfAttachmentUrl } from '@/components/attachments/attachmentUrls';
import { NetworkPicture } from '@/components/NetworkPicture';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { PickedFile } from '@/platform/formFileTypes';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

type AttachmentFieldProps = {
  file?: PickedFile;
  pickLabel: string;
  onPick: () => void;
  removeLabel: string;
  onRemove: () => void;
};

/** The one file of a form: the button that asks for it, then the file itself. */
export function AttachmentField({ file, pickLabel, onPick, removeLabel, onRemove }: AttachmentFieldProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  if (!file) {
    return (
      <Pressable
        role="button"
        onPress={onPick}
        style={({ pressed }) => [styles.row, styles.empty, pressed && styles.pressed]}
      >
        <Paperclip size={moderateScale(18)} color={colors.textSecondary} />
        <AppText look="body">{pickLabel}</AppText>
      </Pressable>
    );
  }
  const isPdf = isPdfAttachmentUrl(file.name);
  return (
    <View style={styles.row}>
      <View style={styles.preview}>
        <NetworkPicture url={isPdf ? null : file.uri}>
          <FileText size={moderateScale(22)} color={colors.primary} />
        </NetworkPicture>
      </View>
      <View style={styles.texts}>
        <AppText look="label" numberOfLines={1} ellipsizeMode="middle">
          {file.name}
        </AppText>
        <AppText look="detail">{t(isPdf ? 'leaveRequest.pdfDocument' : 'leaveRequest.image')}</AppText>
      </View>
      <Pressable
        role="button"
        aria-label={removeLabel}
        hitSlop={4}
        onPress={onRemove}
        style={({ pressed }) => [styles.remove, pressed && styles.pressed]}
      >
        <X size={moderateScale(18)} color={colors.absent} />
      </Pressable>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.backgroundSecondary,
  },
  empty: { justifyContent: 'center', gap: Spacing.sm, borderStyle: 'dashed', borderColor: colors.borderDark },
  pressed: { opacity: 0.7 },
  preview: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: Radius.sm,
    backgroundColor: colors.backgroundTertiary,
  },
  texts: { flex: 1, gap: 2 },
  remove: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: colors.absentBg,
  },
}));
