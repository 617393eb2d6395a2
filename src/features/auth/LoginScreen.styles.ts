import { StyleSheet } from 'react-native';
import { AuthColors, FontFamily, FontSize, FontWeight, moderateScale, Radius } from '@/theme';
import { DARK_BLUE, TOUCH_SIZE } from './authLook';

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
    minHeight: TOUCH_SIZE,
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
  // Outside the panel, on the light end of the page.
  version: {
    alignSelf: 'flex-end',
    color: DARK_BLUE,
    fontFamily: FontFamily.robotoCondensed.medium,
    fontSize: moderateScale(FontSize.sm),
  },
});
