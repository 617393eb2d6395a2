import type { RecordId } from '@/core/session/types';
import { comingSoon } from '@/navigation/comingSoon';
import { defineRoutes, LIGHT_BLUE } from '@/navigation/defineRoutes';

type Term = { termId?: RecordId; termLabel?: string };
type TermOptions = { termOptions?: { id: RecordId; label: string; subtitle?: string }[] };
type ReportedSubject = { subjectId?: RecordId; subjectName?: string; subjectColor?: string };
type ReportedClass = { classId?: RecordId; classLabel?: string; accentColor?: string };
type ReportedStudent = {
  studentId?: RecordId;
  studentName?: string;
  rollNo?: RecordId;
  gender?: string;
  accentColor?: string;
};
type StudentList = {
  sourceType?: 'class' | 'subject';
  sourceId?: RecordId;
  title?: string;
  subtitle?: string;
  accentColor?: string;
  navigateToLessonReport?: boolean;
  navigateToReportCard?: boolean;
  subjectName?: string;
  classLabel?: string;
  classRoomId?: RecordId;
};

export type ReportsParams = {
  GuardianAcademicReport: undefined;
  GuardianReportCard: undefined;
  GuardianExamReportTerms: undefined;
  GuardianExamReportDetail: Term | undefined;
  GuardianBehaviourReportTerms: undefined;
  GuardianBehaviourReportDetail: Term | undefined;
  AcademicReport: undefined;
  AcademicReportMyClass: undefined;
  AcademicReportMySubject: undefined;
  AcademicStudentList: StudentList | undefined;
  AcademicStudentReport: (ReportedStudent & { avatarUrl?: string; classId?: RecordId }) | undefined;
  AcademicSubjectLessonReport: (ReportedStudent & { subjectId?: RecordId; subjectName?: string }) | undefined;
  TeacherReportCard: undefined;
  StudentReportCard: (ReportedStudent & { classLabel?: string }) | undefined;
  TeacherExamReportSubjects: undefined;
  TeacherExamReportTerms: (ReportedSubject & TermOptions) | undefined;
  TeacherExamReportStudents: (ReportedSubject & Term) | undefined;
  TeacherBehaviourStudents: (ReportedClass & Term) | undefined;
  TeacherBehaviourTerms: (ReportedClass & TermOptions) | undefined;
  TeacherBehaviourEntry:
    | (Pick<ReportedStudent, 'studentId' | 'studentName' | 'accentColor'> & Term & { classId?: RecordId })
    | undefined;
};

export const reportRoutes = defineRoutes<ReportsParams>({
  GuardianAcademicReport: comingSoon('academic.academicReport', LIGHT_BLUE),
  GuardianReportCard: comingSoon('academic.reportCard', LIGHT_BLUE),
  GuardianExamReportTerms: comingSoon('academic.reportCard', LIGHT_BLUE),
  GuardianExamReportDetail: comingSoon('academic.reportCard', LIGHT_BLUE),
  GuardianBehaviourReportTerms: comingSoon('academic.reportCard', LIGHT_BLUE),
  GuardianBehaviourReportDetail: comingSoon('academic.reportCard', LIGHT_BLUE),
  AcademicReport: comingSoon('academic.academicReport', LIGHT_BLUE),
  AcademicReportMyClass: comingSoon('academic.academicReport', LIGHT_BLUE),
  AcademicReportMySubject: comingSoon('academic.academicReport', LIGHT_BLUE),
  AcademicStudentList: comingSoon('academic.academicReport', LIGHT_BLUE),
  AcademicStudentReport: comingSoon('academic.academicReport', LIGHT_BLUE),
  AcademicSubjectLessonReport: comingSoon('academic.academicReport', LIGHT_BLUE),
  TeacherReportCard: comingSoon('academic.reportCard', LIGHT_BLUE),
  StudentReportCard: comingSoon('academic.reportCard', LIGHT_BLUE),
  TeacherExamReportSubjects: comingSoon('academic.reportCard', LIGHT_BLUE),
  TeacherExamReportTerms: comingSoon('academic.reportCard', LIGHT_BLUE),
  TeacherExamReportStudents: comingSoon('academic.reportCard', LIGHT_BLUE),
  TeacherBehaviourStudents: comingSoon('academic.reportCard', LIGHT_BLUE),
  TeacherBehaviourTerms: comingSoon('academic.reportCard', LIGHT_BLUE),
  TeacherBehaviourEntry: comingSoon('academic.reportCard', LIGHT_BLUE),
});
