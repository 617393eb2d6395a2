import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';
import { Card } from './Card';

type MarkCardTextsProps = { title: string; detail?: string };

type MarkCardProps = MarkCardTextsProps & {
  avatar?: ReactNode;
  /** Sets the card apart from the others. */
  borderColor?: string;
  /** The mark. */
  children: ReactNode;
};

/** What has been marked, or is to be, with its mark at the end: a person of a roster, a lesson of a day. */
export function MarkCard({ title, detail, avatar, borderColor, children }: MarkCardProps) {
  const styles = createStyles(useTheme().colors);
  return (
    <Card style={[styles.card, !!borderColor && { borderColor }]}>
      {avatar}
      <MarkCardTexts title={title} detail={detail} />
      {children}
    </Card>
  );
}

/** A class that is marked at once draws all its cards again, but not their texts. */
const MarkCardTexts = memo(function MarkCardTexts({ title, detail }: MarkCardTextsProps) {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.texts}>
      <AppText look="label">{title}</AppText>
      {detail ? <AppText look="detail">{detail}</AppText> : null}
    </View>
  );
});

const createStyles = styleFactory(() => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: moderateScale(10),
    paddingHorizontal: moderateScale(12),
    borderRadius: Radius.md,
  },
  texts: { flex: 1, gap: 2 },
}));
