import Check from 'lucide-react-native/icons/check';
import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, inkOf, moderateScale, Radius, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import type { ListedSchool } from '../directoryTypes';
import { listNameOf } from '../schoolTexts';
import { regionNameOf } from './findingSchools';

type SchoolOptionProps = { school: ListedSchool; isChosen: boolean; onChosen: (school: ListedSchool) => void };

/** A school that can be chosen from a list. */
export const SchoolOption = memo(function SchoolOption({ school, isChosen, onChosen }: SchoolOptionProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <Pressable
      role="button"
      aria-selected={isChosen}
      onPress={() => onChosen(school)}
      style={({ pressed }) => [styles.row, isChosen && styles.chosen, pressed && styles.pressed]}
    >
      <View style={styles.texts}>
        <AppText look="label" style={isChosen && styles.chosenName}>
          {listNameOf(school)}
        </AppText>
        <AppText look="detail">
          {[school.category, regionNameOf(school, t), school.type].filter(Boolean).join(' · ')}
        </AppText>
      </View>
      {isChosen ? <Check size={moderateScale(20)} color={inkOf(TeacherColors.headerBackground, colors)} /> : null}
    </Pressable>
  );
});

const createStyles = styleFactory((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.sm,
    minHeight: moderateScale(60),
    padding: Spacing.sm,
    borderRadius: Radius.md,
  },
  chosen: { backgroundColor: `${TeacherColors.headerBackground}20` },
  pressed: { backgroundColor: colors.backgroundTertiary },
  texts: { flex: 1, gap: 2 },
  chosenName: { fontFamily: FontFamily.bold },
}));
