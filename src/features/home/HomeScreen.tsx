import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Avatar } from '@/components/Avatar';
import { TabScreenHeader } from '@/components/TabScreenHeader';
import { useStudentContext } from '@/core/account/StudentContext';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { ComingSoonScreen } from '@/navigation/ComingSoonScreen';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

/** The guardian's home: the child that everything else in the app speaks of. */
export function HomeScreen() {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { selectedStudent } = useStudentContext();
  return (
    <ComingSoonScreen header={<TabScreenHeader title={t('common.dashboard')} />}>
      {selectedStudent ? (
        <View style={styles.child}>
          <Avatar name={selectedStudent.name} imageUrl={selectedStudent.profile_image} size={52} />
          <View style={styles.texts}>
            <AppText style={styles.name}>{selectedStudent.name}</AppText>
            <AppText style={styles.grade}>
              {[selectedStudent.grade, selectedStudent.section].filter((text) => text && text !== 'N/A').join(' ')}
            </AppText>
          </View>
        </View>
      ) : null}
    </ComingSoonScreen>
  );
}

const createStyles = styleFactory((colors) => ({
  child: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.md,
    margin: Spacing.md,
    padding: Spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: Radius.lg,
    backgroundColor: colors.cardBackground,
  },
  texts: { flex: 1, gap: 2 },
  name: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.md) },
  grade: { color: colors.textSecondary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.base) },
}));
