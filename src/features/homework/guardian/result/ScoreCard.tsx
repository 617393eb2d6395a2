import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { FontFamily, FontSize, inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { getGradeInfo } from './resultRules';

/** The marks of a piece of work, and what they are worth. */
export function ScoreCard({ score, totalMarks }: { score: number; totalMarks: number }) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { grade, label, color } = getGradeInfo(score, totalMarks);
  const ink = inkOf(color, colors);
  return (
    <Card style={[styles.card, { borderColor: color }]}>
      <View style={styles.half} accessible>
        <AppText look="detail" style={styles.label}>
          Score
        </AppText>
        <AppText style={[styles.figure, { color: ink }]}>{score}</AppText>
        <AppText look="body">{`out of ${totalMarks || 100}`}</AppText>
      </View>
      <View style={styles.divider} />
      <View style={styles.half} accessible>
        <AppText look="detail" style={styles.label}>
          Grade
        </AppText>
        <View style={[styles.grade, { backgroundColor: `${color}20` }]}>
          <AppText style={[styles.figure, { color: ink }]}>{grade}</AppText>
        </View>
        <AppText look="body">{label}</AppText>
      </View>
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { flexDirection: 'row', paddingVertical: Spacing.lg },
  half: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: Spacing.xs },
  label: { textTransform: 'uppercase' },
  divider: { width: 1, marginHorizontal: Spacing.sm, backgroundColor: colors.border },
  figure: { fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize['3xl']) },
  grade: { paddingHorizontal: Spacing.md, borderRadius: Radius.md },
}));
