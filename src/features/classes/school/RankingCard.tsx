import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, inkOf, moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import type { ClassRanking } from '../classTypes';
import { inkOnPale } from '../shared/classColors';

/** The first three stand out. */
const MEDALS: Record<number, { fill: string; color: string }> = {
  1: { fill: '#FEF3C7', color: '#F59E0B' },
  2: { fill: '#E5E7EB', color: '#6B7280' },
  3: { fill: '#FED7AA', color: '#EA580C' },
};

type RankingCardProps = {
  ranking: ClassRanking;
  /** Colour of the class. */
  color: string;
};

/** Where one student stands after an exam. */
export const RankingCard = memo(function RankingCard({ ranking, color }: RankingCardProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { name, roll_no: rollNo, rank, score, total_score: totalScore, percentage } = ranking;
  const medal = MEDALS[rank ?? 0];
  return (
    <Card style={[styles.card, !!medal && { borderWidth: 2, borderColor: medal.color }]}>
      <View style={[styles.rank, !!medal && { borderColor: medal.color, backgroundColor: medal.fill }]}>
        <AppText style={[styles.number, !!medal && { color: inkOnPale(medal.color) }]}>{rank}</AppText>
      </View>
      <View style={styles.texts}>
        <AppText look="label">{name}</AppText>
        <AppText look="detail">
          {t('classDetail.rollNo')}: {rollNo}
        </AppText>
      </View>
      <View style={styles.result}>
        <AppText look="heading" style={{ color: inkOf(color, colors) }}>
          {score ?? '--'}/{totalScore ?? '--'}
        </AppText>
        <AppText look="detail">{percentage ?? '--'}%</AppText>
      </View>
      <ChevronRight size={moderateScale(18)} color={colors.textTertiary} />
    </Card>
  );
});

const createStyles = styleFactory((colors) => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  rank: {
    width: moderateScale(40),
    height: moderateScale(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    borderWidth: 2,
    borderColor: colors.textTertiary,
    backgroundColor: colors.backgroundSecondary,
  },
  number: { color: colors.textSecondary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.base) },
  texts: { flex: 1, gap: 2 },
  result: { alignItems: 'flex-end' },
}));
