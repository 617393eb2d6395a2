import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import type { IconDrawing } from '@/components/IconDrawing';
import { moderateScale, Spacing, styleFactory, useTheme } from '@/theme';

type LeaveSectionProps = { Icon: IconDrawing; title: string; children: ReactNode };

/** A named part of a leave request. */
export function LeaveSection({ Icon, title, children }: LeaveSectionProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <Icon size={moderateScale(16)} color={colors.textSecondary} />
        <AppText role="heading" look="label">
          {title}
        </AppText>
      </View>
      {children}
    </View>
  );
}

const createStyles = styleFactory(() => ({
  section: { gap: Spacing.sm },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 6 },
}));
