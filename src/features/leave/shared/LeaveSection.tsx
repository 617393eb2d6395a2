import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import type { IconDrawing } from '@/components/IconDrawing';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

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

type LeaveTextProps = { Icon: IconDrawing; title: string; text: string | null | undefined };

/** A reason or a remark under its heading; nothing when it is blank. */
export function LeaveText({ text, ...section }: LeaveTextProps) {
  const styles = createStyles(useTheme().colors);
  if (!text?.trim()) return null;
  return (
    <LeaveSection {...section}>
      <AppText look="body" style={styles.text}>
        {text.trim()}
      </AppText>
    </LeaveSection>
  );
}

const createStyles = styleFactory((colors) => ({
  section: { gap: Spacing.sm },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { padding: 12, overflow: 'hidden', borderRadius: Radius.md, backgroundColor: colors.backgroundSecondary },
}));
