import { memo, useState } from 'react';
import { TextInput, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { type FieldRow, rowFieldProps } from '@/components/useFieldRows';
import { numberOf } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { tintOf } from './accents';
import { GradePill } from './GradePill';
import { getGrade } from './gradeScale';

export type PercentageItem = {
  id: RecordId;
  label: string;
  /** Small, below the label. */
  detail?: string;
  /** What the field shows, without "%". */
  text: string;
  /** The school has this percentage: it can only be read. */
  isFixed?: boolean;
  /** The school has not got what was typed. */
  isNotSent?: boolean;
};

/** What all rows of a form have in common. */
export type PercentageLook = {
  color: string;
  /** In an empty field. */
  placeholder: string;
  /** A pill with the grade ends each row, in the form's colour or in that of the grade. */
  grades?: 'plain' | 'coloured';
};

type PercentageRowProps = PercentageItem &
  PercentageLook &
  FieldRow & { onChange: (id: RecordId, text: string) => void };

/** Draws itself anew only when one of its own values changes: a class has up to eighty rows. */
export const PercentageRow = memo(function PercentageRow(props: PercentageRowProps) {
  const { id, label, detail, text, isFixed, isNotSent, color, placeholder, grades } = props;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const [isFocused, setIsFocused] = useState(false);
  const grade = getGrade(numberOf(text));
  const isColoured = grades === 'coloured';
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <AppText look="label">{label}</AppText>
        {detail || isNotSent ? (
          <AppText look="detail">
            {detail}
            {detail && isNotSent ? ' • ' : ''}
            {isNotSent ? <AppText style={styles.notSent}>{t('common.notSent')}</AppText> : null}
          </AppText>
        ) : null}
      </View>
      {isFixed ? (
        <AppText look="label" style={styles.value}>
          {text ? `${text}%` : '—'}
        </AppText>
      ) : (
        <TextInput
          {...rowFieldProps(props)}
          aria-label={label}
          value={text}
          onChangeText={(typed) => props.onChange(id, typed)}
          keyboardType="number-pad"
          maxLength={3}
          // Browsers select late, and Android once more when the row grows under the focus: the first digit would give way to
          // the next one.
          selectTextOnFocus={!!text && !isFocused}
          placeholder={placeholder}
          placeholderTextColor={colors.inputPlaceholder}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          style={[styles.value, styles.field, (isFocused || !!text) && { borderColor: color }]}
        />
      )}
      {grades ? (
        <GradePill
          letter={grade.letter}
          color={isColoured ? grade.color : color}
          isFilled={isColoured}
          isBareWhenEmpty={isColoured}
        />
      ) : null}
    </View>
  );
});

type PercentageHeadingProps = { title: string; color: string; percentage: string; grade?: string };

/** Names a group of rows and their columns. */
export function PercentageHeading({ title, color, percentage, grade }: PercentageHeadingProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const column = [styles.column, { color: inkOf(color, colors) }];
  return (
    <View style={[styles.row, styles.heading, { backgroundColor: tintOf(color, '18') }]}>
      <AppText role="heading" style={[column, styles.title]}>
        {title}
      </AppText>
      <AppText style={[column, styles.valueColumn]}>{percentage}</AppText>
      {grade ? <AppText style={[column, styles.gradeColumn]}>{grade}</AppText> : null}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: moderateScale(60),
    paddingVertical: Spacing.sm,
    paddingHorizontal: Spacing.md,
    borderBottomWidth: 1,
    borderBottomColor: colors.divider,
  },
  heading: { minHeight: moderateScale(44), borderBottomWidth: 0 },
  column: { fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.sm) },
  title: { flex: 1 },
  valueColumn: { minWidth: moderateScale(72), textAlign: 'center' },
  gradeColumn: { minWidth: moderateScale(44), textAlign: 'center' },
  texts: { flex: 1, gap: 2 },
  notSent: { color: inkOf('#F59E0B', colors) },
  value: { width: moderateScale(72), textAlign: 'center' },
  field: {
    height: moderateScale(44),
    padding: 0,
    borderWidth: 1,
    borderColor: colors.inputBorder,
    borderRadius: Radius.sm,
    outlineStyle: 'solid',
    outlineWidth: 0,
    backgroundColor: colors.inputBackground,
    color: colors.textPrimary,
    fontFamily: FontFamily.medium,
    fontSize: moderateScale(FontSize.base),
  },
}));
