import GraduationCap from 'lucide-react-native/icons/graduation-cap';
import UserRound from 'lucide-react-native/icons/user-round';
import Users from 'lucide-react-native/icons/users';
import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import type { ClassCard } from '../classTypes';
import { PaleDisc } from '../shared/PaleDisc';

type ClassRowProps = { schoolClass: ClassCard; onPress: (schoolClass: ClassCard) => void };

/** One class of the list. */
export const ClassRow = memo(function ClassRow({ schoolClass, onPress }: ClassRowProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { gradeColor = '#2563EB' } = schoolClass;
  return (
    <Card onPress={() => onPress(schoolClass)} style={styles.card}>
      <View style={styles.row}>
        <PaleDisc
          size={moderateScale(48)}
          color={gradeColor}
          backgroundColor={schoolClass.gradeBgColor || '#E1ECFD'}
          icon={<GraduationCap size={moderateScale(24)} color={gradeColor} />}
        />
        <View style={styles.facts}>
          <View style={styles.names}>
            <AppText look="heading">
              {schoolClass.grade} {schoolClass.section}
            </AppText>
            <AppText look="detail">{schoolClass.room}</AppText>
          </View>
          <View style={styles.figures}>
            <View style={styles.count}>
              <Users size={moderateScale(14)} color={colors.textSecondary} />
              {/* In English in every language. */}
              <AppText look="detail">{schoolClass.studentCount ?? '--'} students</AppText>
            </View>
            <AppText look="detail" style={{ color: inkOf(colors.info, colors) }}>
              {schoolClass.academicYear}
            </AppText>
          </View>
        </View>
      </View>
      <View style={styles.teacher}>
        <UserRound size={moderateScale(16)} color={colors.textSecondary} />
        <AppText look="detail" style={styles.teacherName}>
          {t('myClasses.classTeacher')}: {schoolClass.classTeacher}
        </AppText>
      </View>
    </Card>
  );
});

const createStyles = styleFactory((colors) => ({
  card: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  // Beside a long name there is no room for the figures: they stand below it.
  facts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12, rowGap: Spacing.xs },
  names: { flexGrow: 1, flexShrink: 1, gap: 2 },
  figures: { alignItems: 'flex-end', gap: 2, marginLeft: 'auto' },
  count: { flexDirection: 'row', alignItems: 'center', gap: Spacing.xs },
  teacher: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.sm,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: colors.divider,
  },
  teacherName: { flex: 1 },
}));
