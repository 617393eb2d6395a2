import { moderateScale } from './scaling';
import { styleFactory } from './styleFactory';
import { FontFamily, FontSize } from './typography';

/** The looks that most texts have. `AppText` takes them by name. */
export const createTextLooks = styleFactory((colors) => ({
  /** Names a card or a part of a screen. */
  heading: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.md) },
  /** What a row is about. */
  label: { color: colors.textPrimary, fontFamily: FontFamily.medium, fontSize: moderateScale(FontSize.base) },
  body: { color: colors.textSecondary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.base) },
  /** What stands small beside or below a label. */
  detail: { color: colors.textSecondary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.sm) },
}));

export type TextLook = keyof ReturnType<typeof createTextLooks>;
