import { StyleSheet } from 'react-native';
import { AuthColors, FontSize, FontWeight, moderateScale, Radius } from '@/theme';

const TICK_BOX = moderateScale(20);

export const styles = StyleSheet.create({
  logo: {
    alignSelf: 'center',
    width: moderateScale(90),
    height: moderateScale(90),
    margin: moderateScale(5),
    borderRadius: Radius.xl,
  },
  title: { marginTop: moderateScale(12), marginBottom: moderateScale(8), fontSize: moderateScale(FontSize.xl) },
  options: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: moderateScale(8),
    marginBottom: moderateScale(12),
  },
  option: {
    maxWidth: '100%',
    minHeight: moderateScale(36),
    flexDirection: 'row',
    alignItems: 'center',
    gap: moderateScale(6),
  },
  optionText: { flexShrink: 1, fontSize: moderateScale(13) },
  box: {
    width: TICK_BOX,
    height: TICK_BOX,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.xs,
    borderWidth: 2,
    borderColor: AuthColors.checkboxBorder,
  },
  tickedBox: { backgroundColor: AuthColors.checkboxChecked },
  tick: { color: AuthColors.checkboxCheckmark, fontSize: moderateScale(FontSize.sm), fontWeight: FontWeight.bold },
  version: { alignSelf: 'flex-end', fontSize: moderateScale(FontSize.sm) },
});
