import Mail from 'lucide-react-native/icons/mail';
import Phone from 'lucide-react-native/icons/phone';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Dialog } from '@/components/Dialog';
import { Touchable } from '@/components/Touchable';
import type { Translate } from '@/i18n/i18n';
import { openContact } from '@/platform/openUrl';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { readProductInfo } from '../productInfo';

type HelpSupportModalProps = {
  visible: boolean;
  onClose: () => void;
  t: Translate;
  /** The dialog goes when the mail app or the dialler comes. */
  closesAfterTap?: boolean;
};

/** Offers to write to the support, or to call it. */
export function HelpSupportModal({ visible, onClose, t, closesAfterTap = false }: HelpSupportModalProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { supportEmail, supportPhone } = readProductInfo();
  const ways = [
    { Icon: Mail, title: t('profile.emailSupport'), contact: supportEmail, address: `mailto:${supportEmail}` },
    { Icon: Phone, title: t('profile.phoneSupport'), contact: supportPhone, address: `tel:${supportPhone}` },
  ] as const;
  const open = (address: (typeof ways)[number]['address']) => {
    openContact(address).catch(() => undefined);
    if (closesAfterTap) onClose();
  };
  return (
    <Dialog visible={visible} title={t('profile.helpSupport')} closedBy="tapBeside" onClose={onClose}>
      {ways.map(({ Icon, title, contact, address }) =>
        contact ? (
          <Touchable key={title} role="link" onPress={() => open(address)} style={styles.row}>
            <View style={styles.icon}>
              <Icon size={moderateScale(20)} color={colors.utilityBlue} />
            </View>
            <View style={styles.texts}>
              <AppText look="label">{title}</AppText>
              <AppText look="body">{contact}</AppText>
            </View>
          </Touchable>
        ) : null,
      )}
    </Dialog>
  );
}

const createStyles = styleFactory((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.md, paddingVertical: 12 },
  icon: {
    width: moderateScale(44),
    height: moderateScale(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
    backgroundColor: colors.utilityBlueBg,
  },
  texts: { flex: 1, gap: 2 },
}));
