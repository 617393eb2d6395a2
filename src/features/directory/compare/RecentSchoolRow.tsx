import { ScrollView, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Touchable } from '@/components/Touchable';
import { isSameId } from '@/core/session/ids';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import type { ListedSchool } from '../directoryTypes';
import { listNameOf } from '../schoolTexts';

type RecentSchoolRowProps = {
  schools: ListedSchool[];
  chosen?: ListedSchool;
  onChosen: (school: ListedSchool) => void;
};

/** The schools that were compared last, to be chosen again with one tap. */
export function RecentSchoolRow({ schools, chosen, onChosen }: RecentSchoolRowProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const title = t('public.compare.picker.recent');
  return (
    <View role="group" aria-label={title} style={styles.column}>
      <AppText look="label" style={styles.title}>
        {title}
      </AppText>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.chips}
      >
        {schools.map((school) => (
          <Touchable
            key={school.id}
            onPress={() => onChosen(school)}
            style={[styles.chip, isSameId(school.id, chosen?.id) && styles.chosen]}
          >
            <AppText look="label" numberOfLines={1}>
              {listNameOf(school)}
            </AppText>
          </Touchable>
        ))}
      </ScrollView>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  column: { gap: Spacing.sm },
  title: { paddingHorizontal: Spacing.md },
  chips: { gap: Spacing.sm, paddingHorizontal: Spacing.md },
  chip: {
    justifyContent: 'center',
    minHeight: 44,
    maxWidth: moderateScale(220),
    paddingHorizontal: Spacing.md,
    borderRadius: Radius.full,
    borderWidth: 1,
    borderColor: 'transparent',
    backgroundColor: colors.backgroundTertiary,
  },
  chosen: { borderColor: TeacherColors.headerBackground },
}));
