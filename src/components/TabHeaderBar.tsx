import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fittingLine } from '@/platform/fittingLine';
import { FontFamily, FontSize, FontWeight, moderateScale, Spacing } from '@/theme';
import { AppText } from './AppText';
import { HeaderBackButton } from './HeaderBackButton';
import { HEADER_BUTTON_SIZE } from './HeaderButton';

type TabHeaderBarProps = {
  title: string;
  backgroundColor: string;
  /** For a screen that looks like a tab but lies above the tabs. */
  showBackButton?: boolean;
  /** The buttons at the end of the bar. */
  children: ReactNode;
};

/** What the bars above all tabs have in common, whoever is signed in. */
export function TabHeaderBar({ title, backgroundColor, showBackButton = false, children }: TabHeaderBarProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingTop: top + Spacing.sm, backgroundColor }]}>
      <StatusBar barStyle="light-content" />
      {showBackButton ? (
        <View style={styles.buttons}>
          <HeaderBackButton />
        </View>
      ) : null}
      <View style={styles.titleSpace}>
        <AppText role="heading" style={styles.title} {...fittingLine}>
          {title}
        </AppText>
      </View>
      <View style={styles.buttons}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 12,
    paddingHorizontal: Spacing.md,
    paddingBottom: 12,
  },
  // One line stands level with the buttons; more lines grow downwards.
  titleSpace: { flex: 1, marginTop: 4, minHeight: HEADER_BUTTON_SIZE, justifyContent: 'center' },
  title: {
    fontFamily: FontFamily.bold,
    fontWeight: FontWeight.bold,
    fontSize: moderateScale(FontSize.xl),
    color: '#FFFFFF',
  },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm, marginTop: 4, zIndex: 1 },
});
