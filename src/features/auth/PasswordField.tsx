import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import Lock from 'lucide-react-native/icons/lock';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { secondaryTranslations } from '@/i18n/secondary';
import { AuthColors, moderateScale } from '@/theme';
import { AuthField, type AuthFieldProps } from './AuthField';
import { TOUCH_SIZE } from './authLook';

/** The lock turns green here, before the password is long enough to be accepted. */
export const GREEN_LOCK_LENGTH = 6;

/** Hides what is typed until the eye is pressed. */
export function PasswordField(props: Omit<AuthFieldProps, 'icon' | 'end'>) {
  const [isShown, setIsShown] = useState(false);
  const EyeIcon = isShown ? Eye : EyeOff;
  return (
    <AuthField
      {...props}
      icon={Lock}
      secureTextEntry={!isShown}
      end={
        <Pressable
          role="button"
          aria-label={secondaryTranslations.t(isShown ? 'auth.login.hidePassword' : 'auth.login.showPassword')}
          disabled={props.readOnly}
          onPress={() => setIsShown(!isShown)}
          style={styles.eye}
        >
          <EyeIcon size={moderateScale(20)} color={AuthColors.inputIconDefault} />
        </Pressable>
      }
    />
  );
}

const styles = StyleSheet.create({
  eye: { width: TOUCH_SIZE, height: TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
});
