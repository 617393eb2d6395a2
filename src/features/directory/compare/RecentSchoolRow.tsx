import { Pressable, ScrollView, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { isSameId } from '@/core/session/ids';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import type { PublicSchool } from '../directoryTypes';
import { listNameOf } from '../schoolTexts';

type RecentSchoolRowProps = {
  schools: PublicSchool[];
  chosen?: PublicSchool;
  onChosen: (school: PublicSchool) => void;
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
          <Pressable
            key={school.id}
            role="button"
            onPress={() => onChosen(school)}
            style={({ pressed }) => [
              styles.chip,
              isSameId(school.id, chosen?.id) && styles.chosen,
              pressed && styles.pressed,
            ]}
          >
            <AppText look="label" numberOfLines={1}>
              {listNameOf(school)}
            </AppText>
          </Pressable>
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
  pressed: { opacity: 0.7 },
}));
