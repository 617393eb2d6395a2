import { useNavigation } from '@react-navigation/native';
import { LoadedPage } from '@/components/LoadedPage';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { useTheme } from '@/theme';
import type { ReportTerm } from '../reportCardTypes';
import type { ReportsParams } from '../routes';
import { accentOf } from '../shared/accents';
import { ReportItemSection } from '../shared/ReportItemSection';
import { ReportScreen } from '../shared/ReportScreen';
import { reportCardService } from './reportCardService';

/** Offered where the school names no terms. */
const EXAM_REPORT_TERMS: ReportTerm[] = [
  { id: 'term-1', label: '1st Term', subtitle: 'Enter first term marks' },
  { id: 'term-2', label: '2nd Term', subtitle: 'Enter second term marks' },
  { id: 'term-3', label: '3rd Term', subtitle: 'Enter third term marks' },
  { id: 'term-final', label: 'Final Term', subtitle: 'Enter final term marks' },
];

type TermList = 'exam_report_subjects' | 'behaviour_report_classes';

async function getTerms(list: TermList, id: RecordId, last?: ReportTerm[]) {
  const home = await reportCardService.getReportCardHome().catch((error) => {
    // What the school has named before stays.
    if (last) throw error;
  });
  const entries: { id: RecordId; related_term: ReportTerm[] }[] = home?.[list] ?? [];
  const terms = entries.find((one) => isSameId(one.id, id))?.related_term ?? [];
  return terms.length > 0 ? terms : EXAM_REPORT_TERMS;
}

type TeacherTermsProps = {
  title?: string;
  color: string;
  list: TermList;
  /** The subject or the class. */
  id: RecordId | undefined;
  onTermPress: (term: { termId: RecordId; termLabel?: string }) => void;
};

function TeacherTerms({ title, color, list, id = '', onTermPress }: TeacherTermsProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const load = useKeyedLoad<ReportTerm[]>(id === '' ? null : String(id), (last) => getTerms(list, id, last));
  return (
    <ReportScreen title={title} ids={[id]}>
      <LoadedPage load={load} color={colors.listIconTeal}>
        {(terms) => (
          <ReportItemSection
            title={t('reportCard.selectTerm')}
            items={terms.map(({ id: termId, label: termLabel, subtitle }) => ({
              badge: termLabel,
              title: termLabel,
              subtitle,
              color,
              onPress: () => onTermPress({ termId, termLabel }),
            }))}
          />
        )}
      </LoadedPage>
    </ReportScreen>
  );
}

export function TeacherExamReportTermsScreen({ route }: ScreenProps<ReportsParams, 'TeacherExamReportTerms'>) {
  const { subjectId, subjectName, subjectColor } = route.params ?? {};
  const navigation = useNavigation();
  return (
    <TeacherTerms
      title={subjectName}
      color={accentOf(subjectColor, '#2563EB')}
      list="exam_report_subjects"
      id={subjectId}
      onTermPress={(term) =>
        navigation.navigate('TeacherExamReportStudents', { subjectId, subjectName, subjectColor, ...term })
      }
    />
  );
}

export function TeacherBehaviourTermsScreen({ route }: ScreenProps<ReportsParams, 'TeacherBehaviourTerms'>) {
  const { classId, classLabel, accentColor } = route.params ?? {};
  const navigation = useNavigation();
  return (
    <TeacherTerms
      title={classLabel}
      color={accentOf(accentColor, '#3B82F6')}
      list="behaviour_report_classes"
      id={classId}
      onTermPress={(term) =>
        navigation.navigate('TeacherBehaviourStudents', { classId, classLabel, accentColor, ...term })
      }
    />
  );
}
