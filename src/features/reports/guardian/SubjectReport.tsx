import BookOpen from 'lucide-react-native/icons/book-open';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { GuardianSubjectReport } from '../academicReportTypes';
import { accentOf } from '../shared/accents';
import { TeacherCard } from './TeacherCard';

/** How far a child has come with the lessons of a subject. */
export function SubjectReport({ report, date }: { report: GuardianSubjectReport; date: string }) {
  const { t } = useAppTranslation();
  const { total_lessons: total, completed_lessons: completed } = report;
  const counts = total !== undefined && completed !== undefined ? `${completed} / ${total}` : '';
  const words = report.lessons_completed_text || report.lessons_completed;
  const facts = [
    ['guardianAcademicReport.lessonsCompletedLabel', words || counts],
    ['guardianAcademicReport.teacherCommentLabel', report.teacher_comment],
  ] as const;
  return (
    <TeacherCard Icon={BookOpen} color={accentOf(report.icon_color, '#6B7280')} date={date} title={report.subject_name}>
      {words && counts ? (
        <AppText look="body">{t('guardianAcademicReport.lessonProgressShort', { value: counts })}</AppText>
      ) : null}
      {facts.map(([labelKey, text]) => (
        <View key={labelKey}>
          <AppText look="detail">{t(labelKey)}</AppText>
          <AppText look="label">{text || '-'}</AppText>
        </View>
      ))}
    </TeacherCard>
  );
}
