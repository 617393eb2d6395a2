import type { ReactNode } from 'react';
import { type DimensionValue, Pressable, StyleSheet, View } from 'react-native';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { AppModal } from './AppModal';

type BottomSheetProps = { height: DimensionValue; onClose: () => void; children: ReactNode };

/** Slides up over the screen while it is mounted; a tap beside it closes it. */
export function BottomSheet({ height, onClose, children }: BottomSheetProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <AppModal visible animationType="slide" onRequestClose={onClose}>
      <View style={styles.backdrop}>
        <Pressable role="button" aria-label={t('common.close')} style={StyleSheet.absoluteFill} onPress={onClose} />
        <View style={[styles.sheet, { height }]}>
          <View style={styles.handle} />
          {children}
        </View>
      </View>
    </AppModal>
  );
}

const createStyles = styleFactory((colors) => ({
  backdrop: { flex: 1, justifyContent: 'flex-end', backgroundColor: colors.modalBackdrop },
  sheet: {
    borderTopLeftRadius: Radius.xxl,
    borderTopRightRadius: Radius.xxl,
    backgroundColor: colors.background,
  },
  handle: {
    alignSelf: 'center',
    width: moderateScale(40),
    height: 4,
    marginTop: 10,
    marginBottom: Spacing.xs,
    borderRadius: Radius.full,
    backgroundColor: colors.borderDark,
  },
}));
