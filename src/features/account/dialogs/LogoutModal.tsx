import LogOut from 'lucide-react-native/icons/log-out';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Dialog } from '@/components/Dialog';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

const RED = '#DC2626';

type LogoutModalProps = { visible: boolean; onClose: () => void; onConfirm: () => void };

export function LogoutModal({ visible, onClose, onConfirm }: LogoutModalProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <Dialog visible={visible} onClose={onClose}>
      <View style={styles.question}>
        <View style={styles.badge}>
          <LogOut size={moderateScale(28)} color={colors.error} />
        </View>
        <AppText role="heading" look="heading">
          {t('profile.logout')}
        </AppText>
        <AppText look="body" style={styles.text}>
          {t('profile.logoutConfirm')}
        </AppText>
      </View>
      <View style={styles.buttons}>
        <Button label={t('common.cancel')} variant="outlined" style={styles.button} onPress={onClose} />
        <Button label={t('profile.logout')} color={RED} style={styles.button} onPress={onConfirm} />
      </View>
    </Dialog>
  );
}

const createStyles = styleFactory((colors) => ({
  question: { alignItems: 'center', gap: Spacing.sm },
  badge: {
    width: moderateScale(64),
    height: moderateScale(64),
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: Spacing.xs,
    borderRadius: Radius.full,
    backgroundColor: `${colors.error}1F`,
  },
  text: { textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: Spacing.sm, marginTop: Spacing.lg },
  button: { flex: 1 },
}));
