import { useNavigation } from '@react-navigation/native';
import UserRound from 'lucide-react-native/icons/user-round';
import { useCallback } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useSheetClearance } from '@/components/BottomSheet';
import { LoadedList } from '@/components/LoadedList';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { FontFamily, FontSize, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import { academicReportService } from '../academicReportService';
import type { AcademicReportStudent } from '../academicReportTypes';
import type { ReportsParams } from '../routes';
import { solidAccent } from '../shared/accents';
import { ReportScreen } from '../shared/ReportScreen';
import { AcademicStudentCard } from './AcademicStudentCard';
import { toReportedStudent } from './reportedStudent';

/** The students of a class or a subject: each leads to the month's report. */
export function AcademicStudentListScreen({ route }: ScreenProps<ReportsParams, 'AcademicStudentList'>) {
  const { sourceType, sourceId = '', title = '', subtitle, accentColor, subjectName = title } = route.params ?? {};
  const { navigateToReportCard, classLabel = title } = route.params ?? {};
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const paddingBottom = useSheetClearance();
  const styles = createStyles(colors);
  const navigation = useNavigation();
  const isClass = sourceType === 'class';
  const color = solidAccent(accentColor, isClass ? '#14B8A6' : '#8B5CF6');

  const load = useKeyedLoad(sourceId === '' ? null : `${isClass}/${sourceId}`, async () => {
    const { getClassStudents, getSubjectStudents } = academicReportService;
    const { students, class_leader_id: leaderId } = await (isClass ? getClassStudents : getSubjectStudents)(sourceId);
    return students.map((student) => ({ student, isLeader: !!leaderId && isSameId(student.id, leaderId) }));
  });

  const openReport = useCallback(
    (student: AcademicReportStudent) => {
      const params = { studentId: student.id, ...toReportedStudent(student), accentColor: color };
      if (navigateToReportCard) navigation.navigate('StudentReportCard', { ...params, accentColor, classLabel });
      else if (isClass) navigation.navigate('AcademicStudentReport', { ...params, classId: sourceId });
      else navigation.navigate('AcademicSubjectLessonReport', { ...params, subjectId: sourceId, subjectName });
    },
    [navigation, isClass, sourceId, subjectName, color, navigateToReportCard, accentColor, classLabel],
  );

  const count = load.data?.length;
  const summary = count ? (
    <View style={styles.summary}>
      <View style={styles.texts}>
        <AppText style={styles.label}>
          {isClass
            ? t('academicStudentList.totalStudents', 'Total Students')
            : t('academicStudentList.enrolledStudents', 'Enrolled Students')}
        </AppText>
        {subtitle ? <AppText style={styles.subtitle}>{subtitle}</AppText> : null}
      </View>
      <AppText style={styles.count}>{count}</AppText>
    </View>
  ) : null;
  return (
    <ReportScreen title={title} color={color} header={summary} ids={[sourceId]}>
      <LoadedList
        load={load}
        data={load.data ?? []}
        keyExtractor={({ student }) => String(student.id)}
        renderItem={({ item }) => <AcademicStudentCard {...item} color={color} onPress={openReport} />}
        emptyIcon={<UserRound size={moderateScale(40)} color={colors.textMuted} />}
        emptyText={t('academicStudentList.noStudents', 'No Students Found')}
        emptyHint={t('academicStudentList.empty', 'There are no students assigned here yet.')}
        failedText={t('academicStudentList.errorLoading', 'Could not load students. Please try again.')}
        contentContainerStyle={{ paddingBottom }}
        color={color}
      />
    </ReportScreen>
  );
}

const createStyles = styleFactory(() => ({
  summary: { flexDirection: 'row', alignItems: 'center', gap: Spacing.md, paddingTop: Spacing.sm },
  texts: { flex: 1 },
  label: { color: '#FFFFFF', fontFamily: FontFamily.medium, fontSize: moderateScale(FontSize.base) },
  subtitle: { color: 'rgba(255,255,255,0.85)', fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.sm) },
  count: { color: '#FFFFFF', fontFamily: FontFamily.bold, fontSize: moderateScale(28) },
}));
