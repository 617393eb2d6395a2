import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import { View } from 'react-native';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';

/** Stands before a lesson that has been marked. */
export function LessonIcon() {
  const { colors } = useTheme();
  return (
    <View style={createStyles(colors).square}>
      <CalendarCheck size={moderateScale(22)} color={colors.success} />
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  square: {
    width: moderateScale(42),
    height: moderateScale(42),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
    backgroundColor: colors.successBg,
  },
}));
