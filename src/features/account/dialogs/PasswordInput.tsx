import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import Lock from 'lucide-react-native/icons/lock';
import { type ComponentProps, useState } from 'react';
import { Pressable } from 'react-native';
import { TextField } from '@/components/TextField';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, styleFactory, useTheme } from '@/theme';

/** Hides what is typed until the eye is pressed. */
export function PasswordInput(props: Omit<ComponentProps<typeof TextField>, 'start' | 'end'>) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const [isShown, setIsShown] = useState(false);
  const EyeIcon = isShown ? Eye : EyeOff;
  return (
    <TextField
      autoCapitalize="none"
      autoCorrect={false}
      {...props}
      secureTextEntry={!isShown}
      start={<Lock size={moderateScale(18)} color={colors.textMuted} />}
      end={
        <Pressable
          role="button"
          aria-label={t(isShown ? 'settings.hidePassword' : 'settings.showPassword')}
          disabled={props.readOnly}
          onPress={() => setIsShown(!isShown)}
          style={styles.eye}
        >
          <EyeIcon size={moderateScale(20)} color={colors.textMuted} />
        </Pressable>
      }
    />
  );
}

const createStyles = styleFactory(() => ({
  eye: { width: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center', marginRight: -moderateScale(10) },
}));
