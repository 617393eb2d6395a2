import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { styleFactory, useTheme } from '@/theme';
import { CopyableNumber } from './CopyableNumber';
import { copyWithNotice } from './copyWithNotice';

/** Tells the school whose transfer it is. */
export function ReferenceNumberCard({ number }: { number: string }) {
  const styles = createStyles(useTheme().colors);
  return (
    <Card style={styles.card}>
      <AppText look="heading">Reference Number</AppText>
      <CopyableNumber number={number} onCopy={() => void copyWithNotice('Reference', number)} />
    </Card>
  );
}

const createStyles = styleFactory(() => ({ card: { gap: 12 } }));
