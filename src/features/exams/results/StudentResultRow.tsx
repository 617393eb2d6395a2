import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { GradeBadge } from '@/components/marking/GradeBadge';
import { Touchable } from '@/components/Touchable';
import type { RecordId } from '@/core/session/types';
import { FontFamily, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import type { StudentResult } from '../examTypes';
import { gradeColorOf } from '../gradeColors';
import { writeScore } from './resultRules';

/** Names the columns of the rows below. */
export function StudentResultHeading() {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={[styles.row, styles.headings]}>
      <AppText style={[styles.heading, styles.rank]}>#</AppText>
      <AppText style={[styles.heading, styles.texts]}>Student Name</AppText>
      <AppText style={[styles.heading, styles.marks]} maxFontSizeMultiplier={1.2}>
        Marks
      </AppText>
      <AppText style={[styles.heading, styles.grade]} maxFontSizeMultiplier={1.2}>
        Grade
      </AppText>
      <View style={styles.arrow} />
    </View>
  );
}

type StudentResultRowProps = { student: StudentResult; isExpanded: boolean; onPress: (id: RecordId) => void };

/** One student's marks; the remark stands behind a tap. */
export const StudentResultRow = memo(function StudentResultRow(props: StudentResultRowProps) {
  const { student, isExpanded, onPress } = props;
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const grade = student.grade || '-';
  return (
    <>
      <Touchable
        aria-expanded={isExpanded}
        onPress={() => onPress(student.id)}
        style={[styles.row, student.status === 'fail' && styles.failed]}
      >
        <AppText look="body" style={styles.rank}>
          {student.rank ?? '-'}
        </AppText>
        <View style={styles.texts}>
          <AppText look="label" style={styles.name}>
            {student.name}
          </AppText>
          {student.student_id ? <AppText look="detail">{student.student_id}</AppText> : null}
        </View>
        <AppText look="label" style={styles.marks}>
          {writeScore(student.score)}
        </AppText>
        <View style={styles.grade}>
          <GradeBadge grade={grade} color={gradeColorOf(grade)} />
        </View>
        <View style={[styles.arrow, isExpanded && styles.turned]}>
          <ChevronDown size={moderateScale(18)} color={colors.textMuted} />
        </View>
      </Touchable>
      {isExpanded ? (
        <View style={styles.remark}>
          <AppText look="detail" style={styles.remarkLabel}>
            Remark:
          </AppText>
          {student.remark ? (
            <AppText look="body" style={styles.remarkText}>
              {student.remark}
            </AppText>
          ) : (
            <AppText look="body" style={styles.noRemark}>
              No remark available
            </AppText>
          )}
        </View>
      ) : null}
    </>
  );
});

const createStyles = styleFactory((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.xs,
    minHeight: moderateScale(56),
    paddingVertical: Spacing.sm,
    paddingHorizontal: Spacing.md,
    borderBottomWidth: 1,
    borderBottomColor: colors.divider,
    backgroundColor: colors.surface,
  },
  headings: { minHeight: 0, marginHorizontal: -Spacing.md, backgroundColor: colors.backgroundSecondary },
  heading: { color: colors.textSecondary, fontFamily: FontFamily.bold, fontSize: moderateScale(12) },
  failed: { backgroundColor: colors.errorBg },
  rank: { width: moderateScale(30) },
  texts: { flex: 1, gap: 2 },
  name: { fontWeight: '700' },
  marks: { width: moderateScale(50), textAlign: 'center' },
  grade: { width: moderateScale(50), alignItems: 'center', textAlign: 'center' },
  arrow: { width: moderateScale(24), alignItems: 'center' },
  turned: { transform: [{ rotate: '180deg' }] },
  remark: {
    gap: 6,
    padding: Spacing.md,
    borderBottomWidth: 1,
    borderBottomColor: colors.divider,
    backgroundColor: colors.backgroundSecondary,
  },
  remarkLabel: { textTransform: 'uppercase', letterSpacing: 0.5 },
  remarkText: { paddingLeft: 12, borderLeftWidth: 3, borderLeftColor: '#22C55E' },
  noRemark: { color: colors.textMuted, fontStyle: 'italic' },
}));
