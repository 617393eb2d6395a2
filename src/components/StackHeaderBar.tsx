import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Spacing } from '@/theme';
import { GradientFill } from './GradientFill';
import { HeaderBackButton } from './HeaderBackButton';
import { HEADER_BUTTON_SIZE, HeaderButton } from './HeaderButton';
import type { IconDrawing } from './IconDrawing';

export type StackHeaderActions = {
  /** Instead of going back. */
  onBackPress?: () => void;
  /** The button at the end of the bar appears when both are given. */
  rightIcon?: IconDrawing;
  rightLabel?: string;
  onRightPress?: () => void;
  statusBarColor?: string;
};

type StackHeaderBarProps = StackHeaderActions & {
  /** From top to bottom. */
  colors: readonly string[];
  showBackButton?: boolean;
  /** Stands between the two buttons. */
  title: ReactNode;
  /** Stands below them. */
  children?: ReactNode;
};

/** What `ScreenHeader` and `GradientHeader` have in common. */
export function StackHeaderBar({
  colors,
  showBackButton = true,
  onBackPress,
  rightIcon: RightIcon,
  rightLabel = 'Action',
  onRightPress,
  statusBarColor,
  title,
  children,
}: StackHeaderBarProps) {
  const { top } = useSafeAreaInsets();

  return (
    <View style={[styles.bar, { paddingTop: top + Spacing.sm }]}>
      <StatusBar barStyle="light-content" />
      <GradientFill colors={colors} />
      {statusBarColor ? <View style={[styles.statusBar, { height: top, backgroundColor: statusBarColor }]} /> : null}
      <View style={styles.row}>
        {showBackButton ? <HeaderBackButton onPress={onBackPress} /> : <View style={styles.emptySpace} />}
        <View style={styles.title}>{title}</View>
        {RightIcon && onRightPress ? (
          <HeaderButton label={rightLabel} onPress={onRightPress}>
            <RightIcon size={24} color="#FFFFFF" />
          </HeaderButton>
        ) : (
          <View style={styles.emptySpace} />
        )}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { paddingHorizontal: Spacing.md, paddingBottom: 12 },
  statusBar: { position: 'absolute', top: 0, left: 0, right: 0 },
  row: { flexDirection: 'row', gap: Spacing.sm },
  emptySpace: { width: HEADER_BUTTON_SIZE, height: HEADER_BUTTON_SIZE },
  title: { flex: 1, minHeight: HEADER_BUTTON_SIZE, alignItems: 'center', justifyContent: 'center' },
});
