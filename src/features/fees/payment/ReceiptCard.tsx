import { Image } from 'expo-image';
import Check from 'lucide-react-native/icons/check';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import type { PickedFile } from '@/platform/formFileTypes';
import { inkOf, moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { ACCENT, ACCENT_SURFACE } from '../accent';

type ReceiptCardProps = {
  receipt?: PickedFile;
  /** Another one was chosen, and is still being made ready. */
  isComing: boolean;
  onPick: () => void;
};

export function ReceiptCard({ receipt, isComing, onPick }: ReceiptCardProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  if (!receipt) {
    return (
      <Card style={styles.card}>
        <View style={[styles.disc, styles.emptyDisc]}>
          <ReceiptText size={moderateScale(24)} color={inkOf(ACCENT, colors)} />
        </View>
        <AppText look="heading" style={styles.text}>
          Upload Payment Receipt
        </AppText>
        <AppText look="body" style={styles.text}>
          Take a photo or upload a screenshot
        </AppText>
        <Button
          label="Upload Receipt"
          color={ACCENT_SURFACE}
          isBusy={isComing}
          onPress={onPick}
          style={styles.button}
        />
      </Card>
    );
  }
  return (
    <Card style={styles.card}>
      <View style={[styles.disc, styles.chosenDisc]}>
        <Check size={moderateScale(24)} color={inkOf(colors.success, colors)} />
      </View>
      <AppText look="heading" style={styles.text}>
        Receipt Image Selected
      </AppText>
      <Image source={receipt.uri} contentFit="contain" alt="Receipt" style={styles.preview} />
      <AppText look="body" style={styles.text}>
        Click "Pay Now" button below to submit your payment
      </AppText>
      <Button variant="outlined" label="Change Receipt" isBusy={isComing} onPress={onPick} style={styles.button} />
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { alignItems: 'center', gap: 8 },
  disc: {
    width: moderateScale(52),
    height: moderateScale(52),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
  },
  emptyDisc: { backgroundColor: `${ACCENT}1F` },
  chosenDisc: { backgroundColor: colors.successBg },
  text: { textAlign: 'center' },
  preview: { width: '100%', height: 200, borderRadius: Radius.md, backgroundColor: colors.backgroundTertiary },
  button: { alignSelf: 'stretch', marginTop: 8 },
}));
