import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { ATTENDANCE_GREEN } from './marks';

type MarkCardTextsProps = { title: string; detail?: string };

type MarkCardProps = MarkCardTextsProps & {
  avatar?: ReactNode;
  /** The mark has not been sent yet. */
  isChanged?: boolean;
  /** The mark. */
  children: ReactNode;
};

/** What has been marked, or is to be, with its mark at the end: a person of a roster, a lesson of a day. */
export function MarkCard({ title, detail, avatar, isChanged = false, children }: MarkCardProps) {
  const styles = createStyles(useTheme().colors);
  return (
    <Card style={[styles.card, isChanged && styles.changed]}>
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
  changed: { borderColor: ATTENDANCE_GREEN },
  texts: { flex: 1, gap: 2 },
}));
