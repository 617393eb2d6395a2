import X from 'lucide-react-native/icons/x';
import type { ReactNode } from 'react';
import { type DimensionValue, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useKeyboardHeight } from '@/platform/keyboard';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { AppModal } from './AppModal';
import { AppText } from './AppText';

type DialogProps = {
  visible: boolean;
  title?: string;
  /** What closes it besides the phone's back button and the dialog's own buttons. */
  closedBy?: 'tapBeside' | 'closeButton' | 'both';
  /** As a part of the screen; it scrolls beyond that. */
  maxHeight?: DimensionValue;
  /** The close button waits until something has been sent. */
  isBusy?: boolean;
  /** What went wrong: stands above the content, in view however far that is scrolled. */
  error?: string;
  onClose: () => void;
  children: ReactNode;
};

/** Fades in over the middle of the dimmed screen, clear of the keyboard and the system bars. */
export function Dialog(props: DialogProps) {
  const { visible, title, closedBy, maxHeight, isBusy = false, error, onClose, children } = props;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { top, bottom } = useSafeAreaInsets();
  const keyboardHeight = useKeyboardHeight();
  const paddingBottom = Math.max(bottom, keyboardHeight) + Spacing.lg;
  const hasCloseButton = closedBy === 'closeButton' || closedBy === 'both';
  return (
    <AppModal visible={visible} animationType="fade" onRequestClose={onClose}>
      <View style={[styles.place, { paddingTop: top + Spacing.lg, paddingBottom }]}>
        {closedBy === 'tapBeside' || closedBy === 'both' ? (
          <Pressable
            role="button"
            aria-label={t('common.close')}
            aria-hidden={hasCloseButton}
            focusable={!hasCloseButton}
            style={StyleSheet.absoluteFill}
            onPress={onClose}
          />
        ) : null}
        <View style={[styles.card, !!maxHeight && { maxHeight }]}>
          {title ? (
            <View style={styles.header}>
              <AppText role="heading" style={[styles.title, !hasCloseButton && styles.centred]}>
                {title}
              </AppText>
              {hasCloseButton ? (
                <Pressable
                  role="button"
                  aria-label={t('common.close')}
                  disabled={isBusy}
                  hitSlop={4}
                  onPress={onClose}
                  style={({ pressed }) => [styles.close, (pressed || isBusy) && styles.faded]}
                >
                  <X size={moderateScale(20)} color={colors.textSecondary} />
                </Pressable>
              ) : null}
            </View>
          ) : null}
          {error ? (
            <View aria-live="polite" style={styles.error}>
              <AppText look="body" style={styles.errorText}>
                {error}
              </AppText>
            </View>
          ) : null}
          <ScrollView
            bounces={false}
            keyboardShouldPersistTaps="handled"
            style={styles.body}
            contentContainerStyle={styles.content}
          >
            {children}
          </ScrollView>
        </View>
      </View>
    </AppModal>
  );
}

const createStyles = styleFactory((colors) => ({
  place: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Spacing.lg,
    backgroundColor: colors.modalBackdrop,
  },
  card: {
    width: '100%',
    maxWidth: moderateScale(400),
    maxHeight: '100%',
    paddingTop: Spacing.md,
    overflow: 'hidden',
    borderRadius: Radius.xl,
    backgroundColor: colors.modalBackground,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm, paddingHorizontal: Spacing.lg },
  title: {
    flex: 1,
    color: colors.textPrimary,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.lg),
  },
  centred: { textAlign: 'center' },
  close: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: -Spacing.sm,
    borderRadius: Radius.full,
    backgroundColor: colors.backgroundTertiary,
  },
  faded: { opacity: 0.5 },
  error: {
    marginTop: Spacing.md,
    marginHorizontal: Spacing.lg,
    padding: 12,
    borderRadius: Radius.md,
    backgroundColor: colors.errorBg,
  },
  errorText: { color: colors.error },
  body: { flexGrow: 0, flexShrink: 1 },
  content: { padding: Spacing.lg, paddingTop: Spacing.md },
}));
