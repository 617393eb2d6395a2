import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { StatusPill } from '@/components/StatusPill';
import { FontFamily, FontSize, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import { gradeOf, type StudentResult } from './studentResults';

const SUBMITTED = '#22C55E';
const ICON_SIZE = moderateScale(18);

export function ResultHeadings() {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={[styles.row, styles.headings]}>
      <AppText look="detail" style={styles.place}>
        #
      </AppText>
      <AppText look="detail" style={styles.texts}>
        Student Name
      </AppText>
      <AppText look="detail" style={styles.figure} maxFontSizeMultiplier={1.2}>
        Marks
      </AppText>
      <AppText look="detail" style={styles.figure} maxFontSizeMultiplier={1.2}>
        Grade
      </AppText>
      <View style={styles.arrow} />
    </View>
  );
}

type ResultRowProps = {
  result: StudentResult;
  place: number;
  isOpen: boolean;
  onPress: (result: StudentResult) => void;
};

/** How one student did; a tap shows when the work came in and what the teacher has said of it. */
export const ResultRow = memo(function ResultRow({ result, place, isOpen, onPress }: ResultRowProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { name, rollNumber, score, status, submittedAt, remarks } = result;

  const renderMarks = () => {
    if (score === null) {
      return status === 'pending' ? (
        <StatusPill label="Not Submitted" color={colors.textSecondary} backgroundColor={colors.border} />
      ) : (
        <StatusPill label="Submitted" color={SUBMITTED} />
      );
    }
    const { letter, color } = gradeOf(score);
    return (
      <>
        <AppText style={[styles.figure, styles.score]}>{score}</AppText>
        <View style={styles.figure}>
          <StatusPill label={letter} color={color} />
        </View>
      </>
    );
  };
  return (
    <Card onPress={() => onPress(result)} aria-expanded={isOpen} style={styles.card}>
      <View style={styles.row}>
        <AppText look="detail" style={styles.place}>
          {place}
        </AppText>
        <View style={styles.texts}>
          <AppText look="label">{name}</AppText>
          <AppText look="detail">{`Roll: ${rollNumber}`}</AppText>
        </View>
        {renderMarks()}
        <View style={[styles.arrow, isOpen && styles.turned]}>
          <ChevronDown size={ICON_SIZE} color={colors.textSecondary} />
        </View>
      </View>
      {isOpen ? (
        <View style={styles.details}>
          {submittedAt ? (
            <>
              <AppText look="detail" style={styles.detailLabel}>
                Submitted at:
              </AppText>
              <AppText look="body" style={styles.quote}>
                {submittedAt}
              </AppText>
            </>
          ) : null}
          <AppText look="detail" style={styles.detailLabel}>
            Remark:
          </AppText>
          <AppText look="body" style={remarks ? styles.quote : styles.nothing}>
            {remarks || 'No remark available'}
          </AppText>
        </View>
      ) : null}
    </Card>
  );
});

const createStyles = styleFactory((colors) => ({
  card: { paddingVertical: 12, paddingHorizontal: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.xs },
  headings: { paddingHorizontal: 13 },
  place: { width: moderateScale(22) },
  texts: { flex: 1, gap: 2 },
  figure: { width: moderateScale(48), alignItems: 'center', textAlign: 'center' },
  score: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.base) },
  arrow: { width: ICON_SIZE },
  turned: { transform: [{ rotate: '180deg' }] },
  details: {
    gap: Spacing.xs,
    marginTop: 12,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: colors.border,
  },
  detailLabel: { textTransform: 'uppercase' },
  quote: { marginBottom: Spacing.xs, paddingLeft: 10, borderLeftWidth: 3, borderLeftColor: SUBMITTED },
  nothing: { color: colors.textTertiary, fontStyle: 'italic' },
}));
