import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { Radius, styleFactory, useTheme } from '@/theme';
import { NumberedLines } from './NumberedLines';

const STEPS = [
  { title: 'Select Payment Method', text: 'Choose your preferred payment method from the Methods tab' },
  { title: 'Make Payment', text: 'Transfer the amount to the provided account' },
  { title: 'Upload Receipt', text: 'Take a photo of your payment receipt' },
  { title: 'Submit', text: 'Click Pay Now to submit for verification' },
];

export function HowToPayCard() {
  const styles = createStyles(useTheme().colors);
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <AppText look="heading">📖</AppText>
        <AppText look="heading">How to Pay</AppText>
      </View>
      <NumberedLines lines={STEPS} />
      <View style={[styles.row, styles.note]}>
        <AppText look="body">⚠️</AppText>
        <AppText look="body" style={styles.noteText}>
          Please ensure your payment receipt is clear and shows the transaction details
        </AppText>
      </View>
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { gap: 12 },
  row: { flexDirection: 'row', gap: 8 },
  note: { padding: 12, borderRadius: Radius.md, backgroundColor: colors.warningBg },
  noteText: { flex: 1, color: colors.textPrimary },
}));
