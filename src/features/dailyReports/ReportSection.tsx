import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { AppText } from '@/components/AppText';
import type { IconDrawing } from '@/components/IconDrawing';
import { inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

type ReportSectionProps = {
  Icon: IconDrawing;
  title: string;
  /** Colour of the icon and the title. */
  color: string;
  /** The page's own by default. */
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A named part of a report that lies open. */
export function ReportSection({ Icon, title, color, backgroundColor, style, children }: ReportSectionProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const ink = inkOf(color, colors);
  return (
    <View style={[styles.section, !!backgroundColor && { backgroundColor, borderColor: backgroundColor }, style]}>
      <View style={styles.heading}>
        <Icon size={moderateScale(16)} color={ink} />
        <AppText role="heading" look="label" style={[styles.title, { color: ink }]}>
          {title}
        </AppText>
      </View>
      {children}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  section: {
    gap: Spacing.sm,
    padding: 14,
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  title: { flex: 1 },
}));
