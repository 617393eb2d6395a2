import BookOpen from 'lucide-react-native/icons/book-open';
import { memo, useState } from 'react';
import { Pressable, TextInput, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { type FieldRow, rowFieldProps } from '@/components/useFieldRows';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, inkOf, moderateScale, Radius, styleFactory, TeacherColors, useTheme } from '@/theme';
import { GradeBadge } from './GradeBadge';

/** Who has given the marks. */
const ORIGINS = {
  notSent: { labelKey: 'common.notSent', color: '#F59E0B' },
  admin: { labelKey: 'Admin', color: '#F59E0B' },
  you: { labelKey: 'You', color: TeacherColors.headerBackground },
};

/** A student's marks as their row shows them. */
export type StudentMarks = {
  id: RecordId;
  name: string;
  rollNumber: string;
  /** What the field shows. */
  marks: string;
  /** "-" without marks. */
  grade: string;
  gradeColor?: string;
  remark: string;
  origin?: keyof typeof ORIGINS;
  /** Why nothing can be entered. */
  lockedReason?: string;
  isLocked: boolean;
  /** The remark of a locked row can be read, if at all. */
  opensRemark: boolean;
};

/** Names the columns of the rows below. */
export function GradeHeading() {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={[styles.row, styles.headings]}>
      <AppText style={[styles.heading, styles.roll]}>Roll</AppText>
      <AppText style={[styles.heading, styles.texts]}>Student Name</AppText>
      <AppText style={[styles.heading, styles.marks]}>Marks</AppText>
      <AppText style={[styles.heading, styles.grade]} maxFontSizeMultiplier={1.2}>
        Grade
      </AppText>
      <View style={styles.remark} />
    </View>
  );
}

type GradeRowProps = StudentMarks &
  FieldRow & {
    maxMarks: number;
    onMarksChange: (id: RecordId, text: string) => void;
    onRemarkPress: (id: RecordId) => void;
  };

/** Draws itself anew only when one of its own values changes: a class has up to eighty rows. */
export const GradeRow = memo(function GradeRow(props: GradeRowProps) {
  const { id, name, rollNumber, marks, grade, gradeColor, remark, lockedReason, isLocked, opensRemark } = props;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const [isFocused, setIsFocused] = useState(false);
  const origin = props.origin && ORIGINS[props.origin];
  const who = name || rollNumber;
  return (
    <View style={styles.row}>
      <AppText look="detail" style={styles.roll}>
        {rollNumber}
      </AppText>
      <View style={styles.texts}>
        <AppText look="label">{name}</AppText>
        {origin ? (
          <AppText look="detail" style={{ color: inkOf(origin.color, colors) }}>
            {t(origin.labelKey)}
          </AppText>
        ) : null}
        {lockedReason ? (
          <AppText look="detail" style={{ color: colors.error }}>
            {lockedReason}
          </AppText>
        ) : null}
      </View>
      <View style={styles.marks}>
        <TextInput
          {...(!isLocked && rowFieldProps(props))}
          aria-label={`${who}: Marks`}
          value={marks}
          onChangeText={(text) => props.onMarksChange(id, text)}
          editable={!isLocked}
          keyboardType="numeric"
          // Android would cut the decimals of a mark that only the school can change.
          maxLength={isLocked ? undefined : 3}
          placeholder={`0-${props.maxMarks}`}
          placeholderTextColor={colors.inputPlaceholder}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          style={[styles.field, isFocused && styles.focusedField, isLocked && styles.lockedField]}
        />
      </View>
      <View style={styles.grade}>
        <GradeBadge grade={grade} color={gradeColor} />
      </View>
      <Pressable
        role="button"
        aria-label={`${who}: Remark`}
        disabled={!opensRemark}
        hitSlop={6}
        onPress={() => props.onRemarkPress(id)}
        style={({ pressed }) => [
          styles.remark,
          styles.remarkButton,
          !!remark && styles.withRemark,
          (pressed || !opensRemark) && styles.faded,
        ]}
      >
        <BookOpen size={moderateScale(16)} color={remark ? TeacherColors.headerBackground : colors.textMuted} />
      </Pressable>
    </View>
  );
});

const createStyles = styleFactory((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: moderateScale(56),
    paddingVertical: 6,
    paddingHorizontal: 12,
    borderBottomWidth: 1,
    borderBottomColor: colors.divider,
  },
  headings: { minHeight: 0, backgroundColor: colors.backgroundSecondary },
  heading: { color: colors.textSecondary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.sm) },
  // Some schools write long ones.
  roll: { minWidth: moderateScale(30), maxWidth: moderateScale(64) },
  texts: { flex: 1, gap: 2 },
  marks: { width: moderateScale(62), textAlign: 'center' },
  grade: { width: moderateScale(46), alignItems: 'center', textAlign: 'center' },
  remark: { width: moderateScale(32) },
  remarkButton: {
    height: moderateScale(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: colors.backgroundTertiary,
  },
  withRemark: { backgroundColor: `${TeacherColors.headerBackground}20` },
  faded: { opacity: 0.5 },
  field: {
    width: '100%',
    height: moderateScale(44),
    padding: 0,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: Radius.sm,
    outlineStyle: 'solid',
    outlineWidth: 0,
    backgroundColor: colors.surface,
    color: colors.textPrimary,
    fontFamily: FontFamily.medium,
    fontSize: moderateScale(FontSize.base),
    textAlign: 'center',
  },
  focusedField: { borderWidth: 2, borderColor: TeacherColors.headerBackground },
  lockedField: { backgroundColor: colors.backgroundSecondary, color: colors.textSecondary, opacity: 0.7 },
}));
