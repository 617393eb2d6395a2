import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FontSize, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';
import { CloseButton } from './CloseButton';

type SheetHeaderProps = {
  /** Stands before the title. */
  mark?: ReactNode;
  title: string;
  /** Without it there is no button that closes the sheet. */
  onClose?: () => void;
  /** Stands below the title. */
  children?: ReactNode;
};

/** The top of a sheet; what comes below it can scroll. */
export function SheetHeader({ mark, title, onClose, children }: SheetHeaderProps) {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.header}>
      {mark}
      <View style={styles.texts}>
        <AppText role="heading" look="heading" style={styles.title} numberOfLines={4}>
          {title}
        </AppText>
        {children}
      </View>
      {onClose ? <CloseButton onPress={onClose} /> : null}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: Spacing.md,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  texts: { flex: 1, gap: 4 },
  title: { fontSize: moderateScale(FontSize.lg) },
}));
