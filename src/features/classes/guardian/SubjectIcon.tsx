import BookOpen from 'lucide-react-native/icons/book-open';
import Shapes from 'lucide-react-native/icons/shapes';
import { View } from 'react-native';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';

/** Tells core subjects from those that were chosen. */
export function SubjectIcon({ isCore }: { isCore: boolean }) {
  const styles = createStyles(useTheme().colors);
  const Icon = isCore ? BookOpen : Shapes;
  const color = isCore ? '#2196F3' : '#4CAF50';
  return (
    <View style={[styles.tile, { backgroundColor: `${color}15` }]}>
      <Icon size={moderateScale(22)} color={color} />
    </View>
  );
}

const createStyles = styleFactory(() => ({
  tile: {
    width: moderateScale(44),
    height: moderateScale(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
  },
}));
