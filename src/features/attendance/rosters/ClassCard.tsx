import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import { ATTENDANCE_GREEN } from '../marks';
import type { ClassEntry } from './studentRosterRules';

type ClassCardProps = {
  schoolClass: ClassEntry;
  isOpen: boolean;
  hasUnsentMarks: boolean;
  onPress: (classId: string) => void;
};

export const ClassCard = memo(function ClassCard({ schoolClass, isOpen, hasUnsentMarks, onPress }: ClassCardProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <Card
      aria-label={[schoolClass.name, hasUnsentMarks && t('common.notSent')].filter(Boolean).join(' • ')}
      aria-expanded={isOpen}
      onPress={() => onPress(schoolClass.id)}
      style={[styles.card, isOpen && styles.open]}
    >
      <View style={styles.texts}>
        <AppText look="heading">{schoolClass.name}</AppText>
        <AppText look="detail">
          {t('staff.attendance.studentsCount', { count: schoolClass.studentCount })}
          {hasUnsentMarks ? ' • ' : ''}
          {hasUnsentMarks ? <AppText style={styles.notSent}>{t('common.notSent')}</AppText> : null}
        </AppText>
      </View>
      <View style={isOpen && styles.turned}>
        <ChevronRight size={moderateScale(22)} color={ATTENDANCE_GREEN} />
      </View>
    </Card>
  );
});

const createStyles = styleFactory((colors) => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  open: { borderColor: ATTENDANCE_GREEN },
  texts: { flex: 1, gap: 2 },
  notSent: { color: inkOf('#F59E0B', colors) },
  turned: { transform: [{ rotate: '90deg' }] },
}));
