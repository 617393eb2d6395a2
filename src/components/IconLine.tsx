import { View } from 'react-native';
import { moderateScale, styleFactory, type TextLook, useTheme } from '@/theme';
import { AppText } from './AppText';
import type { IconDrawing } from './IconDrawing';

type IconLineProps = { Icon: IconDrawing; text: string; look?: TextLook; color?: string };

/** A small fact behind its icon, such as a day or a teacher. */
export function IconLine({ Icon, text, look = 'detail', color }: IconLineProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View style={styles.line}>
      <Icon size={moderateScale(15)} color={color ?? colors.textMuted} />
      <AppText look={look} style={[styles.text, !!color && { color }]}>
        {text}
      </AppText>
    </View>
  );
}

const createStyles = styleFactory(() => ({
  line: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flexShrink: 1 },
}));
