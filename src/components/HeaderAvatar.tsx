import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import type { AppRole } from '@/core/session/types';
import { FontFamily, FontWeight } from '@/theme';
import { HeaderButton } from './HeaderButton';
import { NetworkPicture } from './NetworkPicture';

const ACCOUNT_ROUTES = {
  guardian: 'Settings',
  teacher: 'TeacherProfile',
  staff: 'StaffProfile',
  admin: 'AdminProfile',
} as const satisfies Record<AppRole, string>;

type HeaderAvatarProps = {
  role: AppRole;
  pictureUrl?: string;
  initials: string;
  /** The colour of the bar, in which the initials are drawn. */
  barColor: string;
  label: string;
  hint?: string;
  /** Instead of opening the role's account screen. */
  onPress?: () => void;
};

/** The signed-in person, at the end of a tab's bar. */
export function HeaderAvatar({ role, pictureUrl, initials, barColor, label, hint, onPress }: HeaderAvatarProps) {
  const { navigate } = useNavigation();
  const openAccount = () => navigate(ACCOUNT_ROUTES[role]);
  return (
    <HeaderButton label={label} hint={hint} onPress={onPress ?? openAccount} style={styles.button}>
      <NetworkPicture url={pictureUrl}>
        <View style={styles.disc}>
          <Text style={[styles.initials, { color: barColor }]} maxFontSizeMultiplier={1.3}>
            {initials}
          </Text>
        </View>
      </NetworkPicture>
    </HeaderButton>
  );
}

const styles = StyleSheet.create({
  button: { overflow: 'hidden' },
  disc: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
  },
  initials: { fontFamily: FontFamily.bold, fontWeight: FontWeight.bold, fontSize: 12 },
});
