import { useNavigation } from '@react-navigation/native';
import BookOpen from 'lucide-react-native/icons/book-open';
import Users from 'lucide-react-native/icons/users';
import { LoadedPage } from '@/components/LoadedPage';
import { getUserData } from '@/core/account/session';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { academicReportService } from '../academicReportService';
import type { AcademicReportClass, AcademicReportSubject } from '../academicReportTypes';
import { accentOf } from '../shared/accents';
import { classTitle, gradeColor } from '../shared/classLooks';
import { ownClassesOf } from '../shared/ownClasses';
import type { ReportItem } from '../shared/ReportItemCard';
import { ReportItemSection } from '../shared/ReportItemSection';
import { ReportScreen } from '../shared/ReportScreen';

const SUBJECT_COLOR = '#8B5CF6';

async function getSources() {
  const [user, classes, subjects] = await Promise.all([
    getUserData(),
    academicReportService.getClasses(),
    academicReportService.getSubjects(),
  ]);
  const withTeacher = classes.map((one) => ({ ...one, class_teacher: one.class_teacher_name }));
  return { classes: ownClassesOf(withTeacher, user), subjects };
}

/** A teacher chooses the class or the subject to report on. */
export function AcademicReportScreen() {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const navigation = useNavigation();
  const load = useKeyedLoad('sources', getSources);

  const toClassItem = (schoolClass: AcademicReportClass): ReportItem => {
    const title = classTitle(schoolClass);
    const subtitle = schoolClass.class_teacher_name || undefined;
    const color = gradeColor(schoolClass.grade);
    const params = { sourceType: 'class', sourceId: schoolClass.id, title, subtitle, accentColor: color } as const;
    return { Icon: Users, title, subtitle, color, onPress: () => navigation.navigate('AcademicStudentList', params) };
  };
  const toSubjectItem = ({ id, name, code, icon_color }: AcademicReportSubject): ReportItem => {
    const color = accentOf(icon_color, SUBJECT_COLOR);
    const params = {
      sourceType: 'subject',
      sourceId: id,
      title: name,
      subtitle: code,
      accentColor: color,
      subjectName: name,
    } as const;
    return {
      Icon: BookOpen,
      title: name,
      subtitle: code,
      color,
      onPress: () => navigation.navigate('AcademicStudentList', params),
    };
  };
  return (
    <ReportScreen title={t('academicReport.title')}>
      <LoadedPage load={load} color={colors.listIconTeal}>
        {({ classes, subjects }) => (
          <>
            <ReportItemSection
              title={t('academicReport.myClass')}
              indicatorColor="#14B8A6"
              emptyText={t('academicReport.noClassesAvailable')}
              items={classes.map(toClassItem)}
            />
            <ReportItemSection
              title={t('academicReport.mySubject')}
              indicatorColor={SUBJECT_COLOR}
              emptyText={t('academicReport.noSubjectsAvailable', 'No subjects available')}
              items={subjects.map(toSubjectItem)}
            />
          </>
        )}
      </LoadedPage>
    </ReportScreen>
  );
}
