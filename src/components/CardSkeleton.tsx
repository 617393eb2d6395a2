import { View } from 'react-native';
import { Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { SkeletonBase } from './SkeletonBase';

/** Stands for cards that are still loading. */
export function CardSkeleton({ count = 1, showImage = false }: { count?: number; showImage?: boolean }) {
  const styles = createStyles(useTheme().colors);
  const cards = Array.from({ length: count }, (_, index) => index);
  return (
    <View style={styles.cards}>
      {cards.map((card) => (
        <View key={card} style={styles.card}>
          {showImage ? <SkeletonBase width={60} height={60} borderRadius={Radius.md} /> : null}
          <View style={styles.bars}>
            <SkeletonBase width="70%" height={20} borderRadius={Radius.sm} />
            <SkeletonBase width="90%" height={16} borderRadius={Radius.sm} />
            <SkeletonBase width="50%" height={14} borderRadius={Radius.sm} />
          </View>
        </View>
      ))}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  cards: { gap: Spacing.md },
  card: {
    flexDirection: 'row',
    gap: Spacing.md,
    padding: Spacing.md,
    borderRadius: Radius.lg,
    backgroundColor: colors.card,
  },
  bars: { flex: 1, gap: Spacing.xs },
}));
