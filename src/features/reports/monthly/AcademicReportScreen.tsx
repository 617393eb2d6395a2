import { useNavigation } from '@react-navigation/native';
import BookOpen from 'lucide-react-native/icons/book-open';
import Users from 'lucide-react-native/icons/users';
import { LoadedPage } from '@/components/LoadedPage';
import { getUserData } from '@/core/account/session';
import { ExplainedError, isSilent, serverMessageOf } from '@/core/http/apiErrors';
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

/** Whoever has no class may be refused the list of classes, and reports on subjects all the same. */
async function orRefusal<Item>(list: Promise<Item[]>): Promise<{ items: Item[]; refusal?: string }> {
  try {
    return { items: await list };
  } catch (error) {
    const refusal = serverMessageOf(error);
    // A server that stumbles has words, too, and says nothing of classes.
    if (!refusal || isSilent(error)) throw error;
    return { items: [], refusal };
  }
}

async function getSources() {
  const [user, classes, subjects] = await Promise.all([
    getUserData(),
    orRefusal(academicReportService.getClasses()),
    orRefusal(academicReportService.getSubjects()),
  ]);
  if (classes.refusal && subjects.refusal) throw new ExplainedError(classes.refusal);
  const withTeacher = classes.items.map((one) => ({ ...one, class_teacher: one.class_teacher_name }));
  return { classes: { ...classes, items: ownClassesOf(withTeacher, user) }, subjects };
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
              emptyText={classes.refusal ?? t('academicReport.noClassesAvailable')}
              items={classes.items.map(toClassItem)}
            />
            <ReportItemSection
              title={t('academicReport.mySubject')}
              indicatorColor={SUBJECT_COLOR}
              emptyText={subjects.refusal ?? t('academicReport.noSubjectsAvailable', 'No subjects available')}
              items={subjects.items.map(toSubjectItem)}
            />
          </>
        )}
      </LoadedPage>
    </ReportScreen>
  );
}
