import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Switch, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import type { IconDrawing } from '@/components/IconDrawing';
import { moderateScale, Radius, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';

/** A browser's switch has a colour of its own for the thumb of one that is on. */
const WHITE_THUMB = { thumbColor: '#FFFFFF', activeThumbColor: '#FFFFFF' };

type AccountRowProps = {
  Icon: IconDrawing;
  color: string;
  label: string;
  /** Marks what cannot be taken back: the label has the icon's colour, and no arrow leads on. */
  isFinal?: boolean;
  onPress?: () => void;
  /** Makes it a row that only its switch reacts to. */
  onToggle?: (isOn: boolean) => void;
  isOn?: boolean;
};

export function AccountRow({ Icon, color, label, isFinal = false, onPress, onToggle, isOn }: AccountRowProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <Card style={styles.row} onPress={onPress}>
      <View style={[styles.icon, { backgroundColor: `${color}26` }]}>
        <Icon size={moderateScale(20)} color={color} />
      </View>
      <AppText look="label" style={[styles.label, isFinal && { color }]}>
        {label}
      </AppText>
      {onToggle ? (
        <Switch
          // The toolkit's switch does not know `aria-label`.
          accessibilityLabel={label}
          value={isOn}
          onValueChange={onToggle}
          trackColor={{ false: colors.borderDark, true: TeacherColors.headerBackground }}
          {...WHITE_THUMB}
        />
      ) : null}
      {onPress && !isFinal ? <ChevronRight size={moderateScale(20)} color={colors.textTertiary} /> : null}
    </Card>
  );
}

const createStyles = styleFactory(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.md, paddingVertical: moderateScale(10) },
  icon: {
    width: moderateScale(40),
    height: moderateScale(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
  },
  label: { flex: 1 },
}));
