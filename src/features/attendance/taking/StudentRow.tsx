import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { MarkCircles } from '@/components/MarkCircles';
import { NetworkPicture } from '@/components/NetworkPicture';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import type { StudentMark } from '../attendanceTypes';
import type { AttendanceRosterEntry } from './takingRules';
import { useStudentMarks } from './useStudentMarks';

type StudentRowProps = {
  student: AttendanceRosterEntry;
  isViewOnly: boolean;
  onUpdateAttendance: (studentId: RecordId, mark: StudentMark) => void;
};

export const StudentRow = memo(function StudentRow({ student, isViewOnly, onUpdateAttendance }: StudentRowProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const marks = useStudentMarks();
  return (
    <View style={styles.row}>
      <View style={styles.disc}>
        <NetworkPicture url={student.avatarUrl}>
          <AppText style={styles.initial} allowFontScaling={false}>
            {student.avatar}
          </AppText>
        </NetworkPicture>
      </View>
      <View style={styles.texts}>
        <AppText style={styles.name}>{student.name}</AppText>
        <AppText style={styles.rollNo}>{`${t('screens.rollNo')}: ${student.rollNo ?? ''}`}</AppText>
      </View>
      <MarkCircles
        marks={marks}
        selected={student.status}
        personName={student.name}
        isDisabled={isViewOnly}
        onMark={(mark) => onUpdateAttendance(student.id, mark)}
      />
    </View>
  );
});

const createStyles = styleFactory((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 12,
    borderRadius: moderateScale(Radius.md),
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  disc: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.statsBlue,
  },
  initial: { color: colors.info, fontFamily: FontFamily.bold, fontSize: FontSize.md },
  texts: { flex: 1, gap: Spacing.xs / 2 },
  name: { color: colors.textPrimary, fontFamily: FontFamily.medium, fontSize: moderateScale(FontSize.base) },
  rollNo: { color: colors.textSecondary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.sm) },
}));
