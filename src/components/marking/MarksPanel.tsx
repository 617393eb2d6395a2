import { AppText } from '@/components/AppText';
import { HeaderSummary } from '@/components/HeaderSummary';
import type { IconDrawing } from '@/components/IconDrawing';
import { FontFamily, moderateScale, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import { SmoothHeight } from './SmoothHeight';
import { useIsCompact } from './useIsCompact';

type MarksPanelProps = {
  Icon: IconDrawing;
  className?: string;
  title?: string;
  subject?: string;
  maxMarks: number;
};

/** Says inside the coloured bar what is marked. */
export function MarksPanel({ Icon, className, title, subject, maxMarks }: MarksPanelProps) {
  const styles = createStyles(useTheme().colors);
  const isCompact = useIsCompact();
  return (
    <SmoothHeight>
      {isCompact ? (
        <AppText style={styles.line}>
          {[className, title, subject, `Max: ${maxMarks}`].filter(Boolean).join(' • ')}
        </AppText>
      ) : (
        <HeaderSummary
          Icon={Icon}
          color={TeacherColors.headerBackground}
          title={[className, title].filter(Boolean).join(' - ')}
          detail={[subject, `Max marks: ${maxMarks}`].filter(Boolean).join(' • ')}
        />
      )}
    </SmoothHeight>
  );
}

const createStyles = styleFactory(() => ({
  line: {
    paddingTop: Spacing.xs,
    color: '#FFFFFF',
    fontFamily: FontFamily.regular,
    fontSize: moderateScale(13),
    textAlign: 'center',
  },
}));
