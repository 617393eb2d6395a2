import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { ATTENDANCE_GREEN } from '../marks';
import type { ClassEntry } from './studentRosterRules';

type ClassCardProps = { schoolClass: ClassEntry; isOpen: boolean; onPress: (classId: string) => void };

export const ClassCard = memo(function ClassCard({ schoolClass, isOpen, onPress }: ClassCardProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <Pressable
      role="button"
      aria-label={schoolClass.name}
      aria-expanded={isOpen}
      onPress={() => onPress(schoolClass.id)}
      style={({ pressed }) => [styles.card, isOpen && styles.open, pressed && styles.pressed]}
    >
      <View style={styles.texts}>
        <AppText style={styles.name}>{schoolClass.name}</AppText>
        <AppText style={styles.count}>
          {t('staff.attendance.studentsCount', { count: schoolClass.studentCount })}
        </AppText>
      </View>
      <View style={isOpen && styles.turned}>
        <ChevronRight size={moderateScale(22)} color={ATTENDANCE_GREEN} />
      </View>
    </Pressable>
  );
});

const createStyles = styleFactory((colors) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.sm,
    padding: Spacing.md,
    borderRadius: Radius.lg,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  open: { borderColor: ATTENDANCE_GREEN },
  pressed: { opacity: 0.7 },
  texts: { flex: 1, gap: 2 },
  name: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.md) },
  count: { color: colors.textSecondary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.sm) },
  turned: { transform: [{ rotate: '90deg' }] },
}));
