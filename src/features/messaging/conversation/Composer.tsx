import Paperclip from 'lucide-react-native/icons/paperclip';
import SendHorizontal from 'lucide-react-native/icons/send-horizontal';
import { ActivityIndicator, TextInput, type TextStyle, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Touchable } from '@/components/Touchable';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { AttachmentSheet } from './AttachmentSheet';
import { PendingPictures } from './PendingPictures';
import { type ComposerOptions, useComposer } from './useComposer';

const LONGEST_MESSAGE = 1000;

type ComposerProps = ComposerOptions & {
  /** The user begins to write, or has sent everything. */
  onWrite: () => void;
};

/** Where a message is written, under the conversation. What is typed here draws nothing else anew. */
export function Composer({ onWrite, ...options }: ComposerProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const composer = useComposer(options, onWrite);
  const { text, departedText, pictures, isBusy, hasContent, canWrite } = composer;
  const isActive = hasContent || isBusy;

  return (
    <View style={styles.composer}>
      <PendingPictures pictures={pictures} disabled={isBusy} onRemove={composer.removePicture} />
      {departedText ? (
        <AppText look="detail" numberOfLines={2} style={styles.departed}>
          {departedText}
        </AppText>
      ) : null}
      <View style={styles.row}>
        <Touchable
          aria-label={t('messaging.attach')}
          disabled={isBusy}
          onPress={composer.openSheet}
          style={styles.button}
        >
          <Paperclip size={moderateScale(22)} color={colors.textSecondary} />
        </Touchable>
        <View style={[styles.field, !canWrite && styles.closedField]}>
          <TextInput
            // A letter typed at the moment of a failure would else take the place of the text that comes back.
            key={composer.failures}
            editable={canWrite}
            value={text}
            onChangeText={composer.setText}
            onFocus={onWrite}
            multiline
            // What has come back and what was written since may be longer together.
            maxLength={Math.max(LONGEST_MESSAGE, text.length)}
            placeholder={t('messaging.writeMessage')}
            placeholderTextColor={colors.inputPlaceholder}
            style={[styles.input, growWithText]}
          />
        </View>
        <Touchable
          aria-label={t('messaging.send')}
          aria-busy={isBusy}
          disabled={!hasContent || isBusy}
          onPress={composer.submit}
          style={[styles.button, isActive && styles.activeButton]}
        >
          {isBusy ? (
            <ActivityIndicator size="small" color={colors.white} />
          ) : (
            <SendHorizontal size={moderateScale(20)} color={hasContent ? colors.white : colors.textMuted} />
          )}
        </Touchable>
      </View>
      <AttachmentSheet
        visible={composer.isSheetOpen}
        section={options.section}
        onPick={composer.pick}
        onClose={composer.closeSheet}
      />
    </View>
  );
}

// Otherwise a browser keeps the field at one height.
const growWithText = { fieldSizing: 'content' } as TextStyle;

const createStyles = styleFactory((colors) => ({
  composer: { borderTopWidth: 1, borderTopColor: colors.border, backgroundColor: colors.background },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: Spacing.sm, paddingHorizontal: 12, paddingTop: Spacing.sm },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: Radius.full },
  activeButton: { backgroundColor: colors.primaryDark },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 14,
    paddingVertical: 9,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: colors.inputBorder,
    backgroundColor: colors.inputBackground,
  },
  closedField: { opacity: 0.5 },
  departed: { paddingHorizontal: Spacing.md, paddingTop: Spacing.sm },
  input: {
    maxHeight: 100,
    padding: 0,
    // The field around it shows that one can write.
    outlineStyle: 'solid',
    outlineWidth: 0,
    color: colors.textPrimary,
    fontFamily: FontFamily.regular,
    fontSize: moderateScale(FontSize.base + 1),
    textAlignVertical: 'center',
  },
}));
