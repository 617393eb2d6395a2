import type { RecordId } from '@/core/session/types';
import { defineRoutes, LIGHT_BLUE } from '@/routing/defineRoutes';
import { GuardianAcademicReportScreen } from './guardian/GuardianAcademicReportScreen';
import { GuardianBehaviourReportDetailScreen } from './guardian/GuardianBehaviourReportDetailScreen';
import { GuardianExamReportDetailScreen } from './guardian/GuardianExamReportDetailScreen';
import {
  GuardianBehaviourReportTermsScreen,
  GuardianExamReportTermsScreen,
  GuardianReportCardScreen,
} from './guardian/GuardianReportCardScreen';
import { AcademicReportScreen } from './monthly/AcademicReportScreen';
import { AcademicStudentListScreen } from './monthly/AcademicStudentListScreen';
import { AcademicStudentReportScreen } from './monthly/AcademicStudentReportScreen';
import { AcademicSubjectLessonReportScreen } from './monthly/AcademicSubjectLessonReportScreen';
import { ClassDisciplineScreen } from './onPhone/ClassDisciplineScreen';
import { StudentReportCardScreen } from './onPhone/StudentReportCardScreen';
import { ReportCardScreen, TeacherExamReportSubjectsScreen } from './term/ReportCardScreen';
import { TeacherBehaviourEntryScreen } from './term/TeacherBehaviourEntryScreen';
import { TeacherBehaviourStudentsScreen } from './term/TeacherBehaviourStudentsScreen';
import { TeacherExamReportStudentsScreen } from './term/TeacherExamReportStudentsScreen';
import { TeacherBehaviourTermsScreen, TeacherExamReportTermsScreen } from './term/TeacherTermsScreen';

type Term = { termId?: RecordId; termLabel?: string };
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
  subjectName?: string;
  /** A tap on a student leads to the teacher's own card of the month. No page asks for it yet. */
  navigateToReportCard?: boolean;
  classLabel?: string;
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
  TeacherExamReportTerms: ReportedSubject | undefined;
  TeacherExamReportStudents: (ReportedSubject & Term) | undefined;
  TeacherBehaviourStudents: (ReportedClass & Term) | undefined;
  TeacherBehaviourTerms: ReportedClass | undefined;
  TeacherBehaviourEntry:
    | (Pick<ReportedStudent, 'studentId' | 'studentName' | 'accentColor'> & Term & { classId?: RecordId })
    | undefined;
};

/** Every student, class and term has a page of its own: nothing typed may get into another's report. */
const pageOf =
  (...names: string[]) =>
  (params: object | undefined) =>
    names.map((name) => (params as Record<string, unknown> | undefined)?.[name] ?? '').join('/');

export const reportRoutes = defineRoutes<ReportsParams>({
  GuardianAcademicReport: { getComponent: () => GuardianAcademicReportScreen, cardColor: LIGHT_BLUE },
  GuardianReportCard: { getComponent: () => GuardianReportCardScreen, cardColor: LIGHT_BLUE },
  GuardianExamReportTerms: { getComponent: () => GuardianExamReportTermsScreen, cardColor: LIGHT_BLUE },
  GuardianExamReportDetail: { getComponent: () => GuardianExamReportDetailScreen, cardColor: LIGHT_BLUE },
  GuardianBehaviourReportTerms: { getComponent: () => GuardianBehaviourReportTermsScreen, cardColor: LIGHT_BLUE },
  GuardianBehaviourReportDetail: { getComponent: () => GuardianBehaviourReportDetailScreen, cardColor: LIGHT_BLUE },
  AcademicReport: { getComponent: () => AcademicReportScreen, cardColor: LIGHT_BLUE },
  AcademicReportMyClass: { getComponent: () => ClassDisciplineScreen, cardColor: LIGHT_BLUE },
  AcademicReportMySubject: { getComponent: () => ClassDisciplineScreen, cardColor: LIGHT_BLUE },
  AcademicStudentList: { getComponent: () => AcademicStudentListScreen, cardColor: LIGHT_BLUE },
  AcademicStudentReport: {
    getComponent: () => AcademicStudentReportScreen,
    getId: pageOf('studentId', 'classId'),
    cardColor: LIGHT_BLUE,
  },
  AcademicSubjectLessonReport: {
    getComponent: () => AcademicSubjectLessonReportScreen,
    getId: pageOf('studentId', 'subjectId'),
    cardColor: LIGHT_BLUE,
  },
  TeacherReportCard: { getComponent: () => ReportCardScreen, cardColor: LIGHT_BLUE },
  StudentReportCard: {
    getComponent: () => StudentReportCardScreen,
    getId: pageOf('studentId'),
    cardColor: LIGHT_BLUE,
  },
  TeacherExamReportSubjects: { getComponent: () => TeacherExamReportSubjectsScreen, cardColor: LIGHT_BLUE },
  TeacherExamReportTerms: { getComponent: () => TeacherExamReportTermsScreen, cardColor: LIGHT_BLUE },
  TeacherExamReportStudents: {
    getComponent: () => TeacherExamReportStudentsScreen,
    getId: pageOf('subjectId', 'termId'),
    cardColor: LIGHT_BLUE,
  },
  TeacherBehaviourStudents: { getComponent: () => TeacherBehaviourStudentsScreen, cardColor: LIGHT_BLUE },
  TeacherBehaviourTerms: { getComponent: () => TeacherBehaviourTermsScreen, cardColor: LIGHT_BLUE },
  TeacherBehaviourEntry: {
    getComponent: () => TeacherBehaviourEntryScreen,
    getId: pageOf('classId', 'termId', 'studentId'),
    cardColor: LIGHT_BLUE,
  },
});
