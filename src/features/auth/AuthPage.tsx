import { LinearGradient } from 'expo-linear-gradient';
import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Touchable } from '@/components/Touchable';
import { secondaryTranslations } from '@/i18n/secondary';
import { AuthColors, moderateScale, Spacing } from '@/theme';
import { SHADE, TOUCH_SIZE } from './authLook';

type AuthPageProps = {
  /** What stands at the top right. */
  corner?: ReactNode;
  onBack?: () => void;
  /** Nobody leaves while a request is on its way. */
  isLoading?: boolean;
  children: ReactNode;
};

/** The coloured page of the sign-in screens; its middle scrolls when the keyboard or large texts need the room. */
export function AuthPage({ corner, onBack, isLoading, children }: AuthPageProps) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <LinearGradient
      colors={[AuthColors.gradientStart, AuthColors.gradientMiddle, AuthColors.gradientEnd]}
      start={{ x: 0.5, y: 0 }}
      end={{ x: 0.5, y: 0.8 }}
      style={styles.page}
    >
      <KeyboardAvoidingView behavior="padding" style={styles.page}>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.content, { paddingTop: top + Spacing.sm, paddingBottom: bottom + Spacing.sm }]}
        >
          {onBack ? (
            <Touchable
              aria-label={secondaryTranslations.t('common.back')}
              disabled={isLoading}
              onPress={onBack}
              style={styles.back}
            >
              <ArrowLeft size={moderateScale(22)} color={AuthColors.textOnGradient} />
            </Touchable>
          ) : null}
          {corner ? <View style={styles.corner}>{corner}</View> : null}
          <View style={styles.middle}>{children}</View>
        </ScrollView>
      </KeyboardAvoidingView>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: Spacing.xl },
  back: {
    width: TOUCH_SIZE,
    height: TOUCH_SIZE,
    marginLeft: -Spacing.md,
    borderRadius: TOUCH_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: SHADE,
    borderWidth: 1,
    borderColor: AuthColors.iconContainerBorder,
  },
  corner: { alignItems: 'flex-end', marginRight: -Spacing.md },
  middle: { flexGrow: 1, justifyContent: 'center', width: '100%', maxWidth: 480, alignSelf: 'center' },
});
