import { View } from 'react-native';
import { Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { SkeletonBase } from './SkeletonBase';

/** Stands for the rows of a list that are still loading. No list uses it yet. */
export function ListSkeleton({ count = 3, showAvatar = true }: { count?: number; showAvatar?: boolean }) {
  const styles = createStyles(useTheme().colors);
  const rows = Array.from({ length: count }, (_, index) => index);
  return (
    <View>
      {rows.map((row) => (
        <View key={row} style={[styles.row, row < count - 1 && styles.line]}>
          {showAvatar ? <SkeletonBase width={40} height={40} borderRadius={20} /> : null}
          <View style={styles.bars}>
            <SkeletonBase width="60%" height={18} borderRadius={Radius.sm} />
            <SkeletonBase width="80%" height={14} borderRadius={Radius.sm} />
          </View>
        </View>
      ))}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  row: { flexDirection: 'row', gap: Spacing.md, padding: Spacing.md, backgroundColor: colors.card },
  line: { borderBottomWidth: 1, borderBottomColor: colors.border },
  bars: { flex: 1, gap: Spacing.xs },
}));
