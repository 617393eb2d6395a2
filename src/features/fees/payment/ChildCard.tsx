import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import type { SelectedStudent } from '@/core/session/types';
import { styleFactory, useTheme } from '@/theme';
import { ACCENT } from '../accent';
import { InitialTile } from './InitialTile';
import { displayIdOf } from './referenceNumber';

/** For whom is paid. */
export function ChildCard({ child }: { child: SelectedStudent }) {
  const styles = createStyles(useTheme().colors);
  const name = child.name || 'Student';
  return (
    <Card style={styles.row}>
      <InitialTile name={name} color={ACCENT} />
      <View style={styles.texts}>
        <AppText look="heading">{name}</AppText>
        <AppText look="detail">{displayIdOf(child)}</AppText>
      </View>
    </Card>
  );
}

const createStyles = styleFactory(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
}));
