import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { fittingLine } from '@/platform/fittingLine';
import { FontFamily, FontSize, FontWeight, moderateScale, Spacing, useTheme } from '@/theme';
import { AppText } from './AppText';
import type { IconDrawing } from './IconDrawing';
import { type StackHeaderActions, StackHeaderBar } from './StackHeaderBar';

type ScreenHeaderProps = StackHeaderActions & {
  title: string;
  subtitle?: string;
  /** Stands before the title. */
  Icon?: IconDrawing;
  backgroundColor?: string;
  gradientColors?: readonly string[];
  showBackButton?: boolean;
  /** Stands below the title and its buttons. */
  children?: ReactNode;
};

/** The bar of a screen that was opened from another one. */
export function ScreenHeader({
  title,
  subtitle,
  Icon,
  backgroundColor,
  gradientColors,
  ...actions
}: ScreenHeaderProps) {
  const { colors, isDark } = useTheme();
  const barColor = backgroundColor ?? (isDark ? colors.backgroundSecondary : colors.primary);
  return (
    <StackHeaderBar
      {...actions}
      colors={gradientColors ?? [barColor]}
      title={
        <>
          <View style={styles.line}>
            {Icon ? <Icon size={20} color="#FFFFFF" /> : null}
            <AppText role="heading" style={styles.title} {...fittingLine}>
              {title}
            </AppText>
          </View>
          {subtitle ? (
            <AppText style={styles.subtitle} numberOfLines={1}>
              {subtitle}
            </AppText>
          ) : null}
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  line: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  title: {
    flexShrink: 1,
    fontFamily: FontFamily.bold,
    fontWeight: FontWeight.bold,
    fontSize: moderateScale(FontSize.lg),
    color: '#FFFFFF',
    textAlign: 'center',
  },
  subtitle: {
    fontFamily: FontFamily.regular,
    fontSize: moderateScale(FontSize.sm),
    color: 'rgba(255, 255, 255, 0.9)',
    textAlign: 'center',
  },
});
