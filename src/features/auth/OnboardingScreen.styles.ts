import { StyleSheet } from 'react-native';
import {
  FontFamily,
  FontWeight,
  getScreenDimensions,
  isSmallScreen,
  moderateScale,
  moderateVerticalScale,
  Radius,
} from '@/theme';

export const { width: SCREEN_WIDTH, height: SCREEN_HEIGHT } = getScreenDimensions();

const headlineSize = moderateScale(isSmallScreen() ? 24 : 28, 0.3);
const descSize = moderateScale(isSmallScreen() ? 15 : 17, 0.3);
const onPicture = { color: '#FFFFFF', textShadowColor: 'rgba(0, 0, 0, 0.35)', textShadowRadius: 6 };
const TOUCH_SIZE = 44;

export const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#FFFFFF' },
  page: { width: SCREEN_WIDTH, height: SCREEN_HEIGHT, overflow: 'hidden' },
  // Without a size of its own it would be drawn as large as its file.
  picture: { position: 'absolute', width: '100%', height: '100%' },
  texts: {
    position: 'absolute',
    left: moderateScale(24, 0.3),
    right: moderateScale(24, 0.3),
    bottom: moderateVerticalScale(100, 0.3),
  },
  headline: {
    fontFamily: FontFamily.bold,
    fontWeight: FontWeight.bold,
    fontSize: headlineSize,
    lineHeight: headlineSize * 1.2,
  },
  desc: { marginTop: 8, fontFamily: FontFamily.regular, fontSize: descSize, lineHeight: descSize * 1.5 },

  left: { color: '#1A1A2E' },
  leftDesc: { color: '#4A4A4A' },
  stepped: { ...onPicture, textAlign: 'right' },
  indented: { textAlign: 'left', paddingLeft: moderateScale(24, 0.3) },
  // A third line would lift the headline onto the book of the picture.
  steppedDesc: { width: Math.max(SCREEN_WIDTH * 0.6, 250), alignSelf: 'flex-end' },
  centred: { ...onPicture, textAlign: 'center' },
  centredDesc: {},

  start: { alignSelf: 'center', marginTop: 16 },
  startButton: {
    minWidth: 160,
    minHeight: TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 32,
    borderRadius: Radius.full,
    backgroundColor: '#FFFFFF',
  },
  startLabel: {
    color: '#4A6CF7',
    fontFamily: FontFamily.bold,
    fontWeight: FontWeight.bold,
    fontSize: moderateScale(16, 0.3),
  },
});
