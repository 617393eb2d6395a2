import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { StatusPill } from '@/components/StatusPill';
import { styleFactory, useTheme } from '@/theme';
import { ACCENT } from '../accent';
import type { PaymentMethod } from '../feeTypes';
import { CopyableNumber } from './CopyableNumber';
import { InitialTile } from './InitialTile';

type MethodCardProps = { method: PaymentMethod; isLastUsed: boolean; onCopy: () => void };

export function MethodCard({ method, isLastUsed, onCopy }: MethodCardProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const isBank = method.type === 'bank';
  const color = isBank ? colors.utilityBlue : colors.utilityGreen;
  return (
    <Card style={[styles.card, isLastUsed && styles.chosen]}>
      <View style={styles.row}>
        <InitialTile name={method.name} color={color} logoUrl={method.logo_url} />
        <View style={styles.texts}>
          <AppText look="heading">{method.name}</AppText>
          <AppText look="body">{method.account_name}</AppText>
        </View>
      </View>
      <View style={styles.pills}>
        <StatusPill label={isBank ? 'Bank' : 'Wallet'} color={color} />
        {isLastUsed ? <StatusPill label="★ Last Used" color={ACCENT} /> : null}
      </View>
      <CopyableNumber number={method.account_number} onCopy={onCopy} />
    </Card>
  );
}

const createStyles = styleFactory(() => ({
  card: { gap: 12 },
  chosen: { borderColor: ACCENT },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
}));
