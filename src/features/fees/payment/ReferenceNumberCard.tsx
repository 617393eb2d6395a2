import { useState } from 'react';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import type { SelectedStudent } from '@/core/session/types';
import { styleFactory, useTheme } from '@/theme';
import { CopyableNumber } from './CopyableNumber';
import { copyWithNotice } from './copyWithNotice';
import type { PaymentLine } from './paymentRules';
import { referenceNumberOf } from './referenceNumber';

/** Tells the school whose transfer it is. */
export function ReferenceNumberCard({ child, lines }: { child: SelectedStudent; lines: PaymentLine[] }) {
  const styles = createStyles(useTheme().colors);
  // What the guardian has written on the transfer must go on standing here.
  const [openedAt] = useState(Date.now);
  const number = referenceNumberOf(child, lines, openedAt);
  return (
    <Card style={styles.card}>
      <AppText look="heading">Reference Number</AppText>
      <CopyableNumber number={number} onCopy={() => void copyWithNotice('Reference', number)} />
    </Card>
  );
}

const createStyles = styleFactory(() => ({ card: { gap: 12 } }));
