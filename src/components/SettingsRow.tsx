import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Switch, View } from 'react-native';
import { moderateScale, Radius, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import { AppText } from './AppText';
import { Card } from './Card';
import type { IconDrawing } from './IconDrawing';

/** A browser's switch has a colour of its own for the thumb of one that is on. */
const WHITE_THUMB = { thumbColor: '#FFFFFF', activeThumbColor: '#FFFFFF' };

type SettingsRowProps = {
  Icon: IconDrawing;
  color: string;
  label: string;
  /** Small, below the label. */
  detail?: string;
  /** Marks what cannot be taken back: the label has the icon's colour, and no arrow leads on. */
  isFinal?: boolean;
  onPress?: () => void;
  /** Makes it a row that only its switch reacts to. */
  onToggle?: (isOn: boolean) => void;
  isOn?: boolean;
};

/** A row of a menu or of the settings. */
export function SettingsRow({
  Icon,
  color,
  label,
  detail,
  isFinal = false,
  onPress,
  onToggle,
  isOn,
}: SettingsRowProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <Card style={styles.row} onPress={onPress}>
      <View style={[styles.icon, { backgroundColor: `${color}26` }]}>
        <Icon size={moderateScale(20)} color={color} />
      </View>
      <View style={styles.texts}>
        <AppText look="label" style={isFinal && { color }}>
          {label}
        </AppText>
        {detail ? <AppText look="detail">{detail}</AppText> : null}
      </View>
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
  texts: { flex: 1, gap: 2 },
}));
