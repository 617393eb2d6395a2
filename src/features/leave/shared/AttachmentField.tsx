import Paperclip from 'lucide-react-native/icons/paperclip';
import X from 'lucide-react-native/icons/x';
import { ActivityIndicator, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Touchable } from '@/components/Touchable';
import type { PickedFile } from '@/platform/formFileTypes';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { RequestFile } from './RequestFile';

type AttachmentFieldProps = {
  file?: PickedFile;
  /** It was chosen, and is still being made ready. */
  isComing: boolean;
  pickLabel: string;
  onPick: () => void;
  removeLabel: string;
  onRemove: () => void;
};

/** The one file of a form: the button that asks for it, then the file itself. */
export function AttachmentField({ file, isComing, pickLabel, onPick, removeLabel, onRemove }: AttachmentFieldProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  if (!file) {
    return (
      <Touchable aria-busy={isComing} disabled={isComing} onPress={onPick} style={[styles.box, styles.empty]}>
        {isComing ? (
          <ActivityIndicator size="small" color={colors.textSecondary} />
        ) : (
          <Paperclip size={moderateScale(18)} color={colors.textSecondary} />
        )}
        <AppText look="body">{pickLabel}</AppText>
      </Touchable>
    );
  }
  return (
    <View style={styles.box}>
      <RequestFile path={file.name} name={file.name} url={file.uri}>
        <Touchable aria-label={removeLabel} hitSlop={4} onPress={onRemove} style={styles.remove}>
          <X size={moderateScale(18)} color={colors.absent} />
        </Touchable>
      </RequestFile>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  box: {
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.backgroundSecondary,
  },
  empty: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.sm,
    minHeight: moderateScale(48),
    padding: 12,
    borderStyle: 'dashed',
    borderColor: colors.borderDark,
  },
  remove: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: colors.absentBg,
  },
}));
