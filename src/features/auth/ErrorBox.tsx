import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { AuthColors, FontSize, isSmallScreen, moderateScale, Radius } from '@/theme';
import { authText } from './authText';

type ErrorBoxProps = {
  message: string;
  /** Leaves a gap while there is no message, so that the fields stay where they are when one comes. */
  keepsRoom?: boolean;
};

/** What went wrong with the whole form. */
export const ErrorBox = ({ message, keepsRoom }: ErrorBoxProps) => (
  <View aria-live="polite" style={keepsRoom && styles.room}>
    {message ? (
      <View style={styles.box}>
        <AppText style={[authText.error, styles.text]}>{message}</AppText>
      </View>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  // Small screens have no room to spare.
  room: { minHeight: isSmallScreen() ? 12 : 44, justifyContent: 'center' },
  box: {
    marginBottom: moderateScale(8),
    paddingVertical: moderateScale(8),
    paddingHorizontal: moderateScale(12),
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: AuthColors.errorBorder,
    backgroundColor: AuthColors.errorBackground,
  },
  text: { fontSize: moderateScale(FontSize.base), textAlign: 'center' },
});
