import { StyleSheet } from 'react-native';
import { AuthColors, moderateScale } from '@/theme';

const CHECK = moderateScale(88);

export const styles = StyleSheet.create({
  check: {
    alignSelf: 'center',
    width: CHECK,
    height: CHECK,
    marginVertical: moderateScale(12),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CHECK / 2,
    backgroundColor: AuthColors.stepDotCompleted,
  },
  message: { marginVertical: moderateScale(8) },
});
