import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { styleFactory, useTheme } from '@/theme';
import { CopyableNumber } from './CopyableNumber';
import { useCopying } from './useCopying';

/** Tells the school whose transfer it is. */
export function ReferenceNumberCard({ number }: { number: string }) {
  const styles = createStyles(useTheme().colors);
  const copy = useCopying();
  return (
    <Card style={styles.card}>
      <AppText look="heading">Reference Number</AppText>
      <CopyableNumber number={number} onCopy={() => void copy('Reference', number)} />
    </Card>
  );
}

const createStyles = styleFactory(() => ({ card: { gap: 12 } }));
