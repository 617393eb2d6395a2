import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FontFamily, FontSize, FontWeight, moderateScale, Spacing } from '@/theme';
import { AppText } from './AppText';
import { type StackHeaderActions, StackHeaderBar } from './StackHeaderBar';

type GradientHeaderProps = StackHeaderActions & {
  title: string;
  subtitle?: string;
  gradientColors: readonly string[];
  /** Stands above the title. */
  icon?: ReactNode;
  /** Stands below the title and its buttons. */
  currentMonthCard?: ReactNode;
};

/** A taller bar, for a screen that opens with a picture of what it is about. */
export const GradientHeader = ({
  title,
  subtitle,
  gradientColors,
  icon,
  currentMonthCard,
  ...actions
}: GradientHeaderProps) => (
  <StackHeaderBar
    {...actions}
    colors={gradientColors}
    title={
      <>
        {icon}
        <AppText role="heading" style={styles.title}>
          {title}
        </AppText>
        {subtitle ? <AppText style={styles.subtitle}>{subtitle}</AppText> : null}
      </>
    }
  >
    {currentMonthCard ? <View style={styles.card}>{currentMonthCard}</View> : null}
  </StackHeaderBar>
);

const styles = StyleSheet.create({
  title: {
    fontFamily: FontFamily.bold,
    fontWeight: FontWeight.bold,
    fontSize: moderateScale(FontSize.xl),
    color: '#FFFFFF',
    textAlign: 'center',
  },
  subtitle: {
    marginTop: 2,
    fontFamily: FontFamily.regular,
    fontSize: moderateScale(FontSize.base),
    color: 'rgba(255, 255, 255, 0.9)',
    textAlign: 'center',
  },
  card: { marginTop: Spacing.md },
});
