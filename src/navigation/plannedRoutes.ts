import type { RecordId } from '@/core/session/types';
import { ComingSoonScreen } from './ComingSoonScreen';
import { DARK, defineRoutes, LIGHT_BLUE } from './defineRoutes';
import { StaffAcademicScreen } from './menus/staffMenus';

type StatusTab = 'upcoming' | 'ongoing' | 'completed' | 'results';
/** A number that a push message gives as a text. */
type NumberOrText = number | string;

type Conversation = {
  groupId?: RecordId;
  studentId?: RecordId;
  studentName?: string;
  guardianName?: string;
  initialUnreadCount?: NumberOrText;
};
type ClassOfStudents = { classId?: RecordId; className?: string };
type ClassCard = {
  id: RecordId;
  grade?: string;
  section?: string;
  room?: string;
  studentCount?: number;
  academicYear?: string;
  gradeColor?: string;
  gradeBgColor?: string;
};
type StudentCard = { id: RecordId; name?: string; rollNo?: RecordId; avatar?: string; avatarUrl?: string | null };
type HomeworkToSubmit = { id: RecordId; title?: string; description?: string; subject?: string; dueDate?: string };
type Invoice = { id: RecordId; fees?: unknown[] | null };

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

/**
 * A push message can open every route, with nothing or with any texts as its parameters.
 * So each parameter may be missing, and screens check the records and lists among them before they use them.
 */
export type PlannedParams = {
  // Conversations
  ChatDetail: Pick<Conversation, 'groupId' | 'studentId' | 'studentName'> | undefined;
  TeacherMessageStudentList: ClassOfStudents | undefined;
  TeacherChatDetail: Conversation | undefined;
  StaffMessageStudentList: ClassOfStudents | undefined;
  StaffChatDetail: Conversation | undefined;
  AdminMessageStudentList: ClassOfStudents | undefined;
  AdminChatDetail: Conversation | undefined;

  // Guardians
  ClassInfo: undefined;
  GuardianAcademicReport: undefined;
  GuardianReportCard: undefined;
  GuardianExamReportTerms: undefined;
  GuardianExamReportDetail: Term | undefined;
  GuardianBehaviourReportTerms: undefined;
  GuardianBehaviourReportDetail: Term | undefined;
  Exams: undefined;
  Timetable: undefined;
  LeaveRequest: undefined;
  SchoolInfo: undefined;
  Rules: undefined;
  SchoolFees: undefined;
  PaymentInstructions: { invoiceData?: Invoice } | undefined;
  Settings: undefined;
  Profile: undefined;
  GuardianHomework: { initialTab?: StatusTab; refresh?: boolean } | undefined;
  GuardianHomeworkDetail: undefined;
  GuardianHomeworkResult: { homeworkId?: RecordId; studentId?: RecordId } | undefined;
  SubmitHomework: { homeworkId?: RecordId; homework?: HomeworkToSubmit } | undefined;

  // Teachers: classes, exams, attendance, leave and daily work
  TeacherSchoolInfo: undefined;
  TeacherRules: undefined;
  TeacherProfile: undefined;
  MyClasses: undefined;
  ClassDetail: { classData?: ClassCard; initialTab?: 'Students' | 'Teachers' | 'Timetable' | 'Rankings' } | undefined;
  StudentProfile: { student?: StudentCard; classData?: Pick<ClassCard, 'grade' | 'section'> } | undefined;
  ExamsTests: { initialTab?: StatusTab; examId?: RecordId; classId?: RecordId } | undefined;
  GradeEntry:
    | {
        examId?: RecordId;
        classId?: RecordId;
        examTitle?: string;
        className?: string;
        maxMarks?: NumberOrText;
        returnToModal?: boolean;
      }
    | undefined;
  ExamResults: { examId?: RecordId } | undefined;
  TeacherSubjects: undefined;
  ClassRecords: undefined;
  ClassRecordDetail:
    | {
        grade?: string;
        subject?: string;
        period?: string;
        present?: NumberOrText;
        absent?: NumberOrText;
        leave?: NumberOrText;
        gradeColor?: string;
      }
    | undefined;
  UpcomingClass: { grade?: string; subject?: string; time?: string } | undefined;
  OngoingClass: { grade?: string; subject?: string; time?: string } | undefined;
  StudentLeaveRequests: undefined;
  MyLeaveRequest: undefined;
  DailyReport: undefined;
  FullTimetable: undefined;
  Payslips: undefined;

  // Teachers: academic reports, report cards and homework
  AcademicReport: undefined;
  AcademicReportMyClass: undefined;
  AcademicReportMySubject: undefined;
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
  AcademicStudentList:
    | {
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
      }
    | undefined;
  AcademicStudentReport: (ReportedStudent & { avatarUrl?: string; classId?: RecordId }) | undefined;
  AcademicSubjectLessonReport: (ReportedStudent & { subjectId?: RecordId; subjectName?: string }) | undefined;
  Homework: { initialTab?: StatusTab; class_id?: RecordId; subject_id?: RecordId; refresh?: boolean } | undefined;
  CreateHomework: undefined;
  TeacherHomework:
    | { initialTab?: StatusTab; class_id?: RecordId; subject_id?: RecordId; homeworkId?: RecordId }
    | undefined;
  HomeworkDetail: undefined;
  HomeworkCollection: { homeworkId?: RecordId; homeworkTitle?: string; classId?: RecordId } | undefined;
  HomeworkGrading: { homeworkId?: RecordId; homeworkTitle?: string; className?: string } | undefined;
  HomeworkResults: { homeworkId?: RecordId } | undefined;
  GradingScreen: { homeworkId?: RecordId } | undefined;
  SubmissionsList: { homeworkId?: RecordId } | undefined;

  // Staff
  StaffProfile: undefined;
  StaffSettings: undefined;
  StaffAcademic: undefined;
  StaffPayslips: undefined;
  StaffSchoolInfo: undefined;
  StaffRules: undefined;
  StaffStudentLeaveRequests: undefined;
  StaffTeacherLeaveRequests: undefined;
  StaffMyLeaveRequest: undefined;
  StaffDailyReport: undefined;

  // Administrators
  AdminProfile: undefined;
  AdminClasses: undefined;
  AdminExams: undefined;
  AdminHomework: undefined;
  AdminClassDetail: { classData?: ClassCard } | undefined;
  AdminSchoolInfo: undefined;
  AdminRules: undefined;
  AdminStudentLeaveRequests: undefined;
  AdminTeacherLeaveRequests: undefined;
  AdminStaffLeaveRequests: undefined;
  AdminDailyReport: undefined;

  // Everybody
  PrivacyPolicy: undefined;
  TermsAndConditions: undefined;
  UserManualGuide: undefined;
};

const BLACK = '#000000';

const coming = (cardColor?: string) => ({ getComponent: () => ComingSoonScreen, cardColor });
const comingConversation = { ...coming(), keepsKeyboard: true };

export const plannedRoutes = defineRoutes<PlannedParams>({
  // Conversations
  ChatDetail: comingConversation,
  TeacherMessageStudentList: coming(),
  TeacherChatDetail: comingConversation,
  StaffMessageStudentList: coming(),
  StaffChatDetail: comingConversation,
  AdminMessageStudentList: coming(),
  AdminChatDetail: comingConversation,

  // Guardians
  ClassInfo: coming(LIGHT_BLUE),
  GuardianAcademicReport: coming(LIGHT_BLUE),
  GuardianReportCard: coming(LIGHT_BLUE),
  GuardianExamReportTerms: coming(LIGHT_BLUE),
  GuardianExamReportDetail: coming(LIGHT_BLUE),
  GuardianBehaviourReportTerms: coming(LIGHT_BLUE),
  GuardianBehaviourReportDetail: coming(LIGHT_BLUE),
  Exams: coming(LIGHT_BLUE),
  Timetable: coming(LIGHT_BLUE),
  LeaveRequest: coming(LIGHT_BLUE),
  SchoolInfo: coming(LIGHT_BLUE),
  Rules: coming(LIGHT_BLUE),
  SchoolFees: coming(LIGHT_BLUE),
  PaymentInstructions: coming(LIGHT_BLUE),
  Settings: coming(LIGHT_BLUE),
  Profile: coming(LIGHT_BLUE),
  GuardianHomework: coming(LIGHT_BLUE),
  GuardianHomeworkDetail: coming(LIGHT_BLUE),
  GuardianHomeworkResult: coming(LIGHT_BLUE),
  SubmitHomework: coming(LIGHT_BLUE),

  // Teachers: classes, exams, attendance, leave and daily work
  TeacherSchoolInfo: coming(BLACK),
  TeacherRules: coming(BLACK),
  TeacherProfile: coming(BLACK),
  MyClasses: coming(LIGHT_BLUE),
  ClassDetail: coming(LIGHT_BLUE),
  StudentProfile: coming(LIGHT_BLUE),
  ExamsTests: coming(LIGHT_BLUE),
  GradeEntry: coming(LIGHT_BLUE),
  ExamResults: coming(LIGHT_BLUE),
  TeacherSubjects: coming(LIGHT_BLUE),
  ClassRecords: coming(LIGHT_BLUE),
  ClassRecordDetail: coming(LIGHT_BLUE),
  UpcomingClass: coming(LIGHT_BLUE),
  OngoingClass: coming(LIGHT_BLUE),
  StudentLeaveRequests: coming(LIGHT_BLUE),
  MyLeaveRequest: coming(BLACK),
  DailyReport: coming(BLACK),
  FullTimetable: coming(LIGHT_BLUE),
  Payslips: coming(LIGHT_BLUE),

  // Teachers: academic reports, report cards and homework
  AcademicReport: coming(LIGHT_BLUE),
  AcademicReportMyClass: coming(LIGHT_BLUE),
  AcademicReportMySubject: coming(LIGHT_BLUE),
  TeacherReportCard: coming(LIGHT_BLUE),
  StudentReportCard: coming(LIGHT_BLUE),
  TeacherExamReportSubjects: coming(LIGHT_BLUE),
  TeacherExamReportTerms: coming(LIGHT_BLUE),
  TeacherExamReportStudents: coming(LIGHT_BLUE),
  TeacherBehaviourStudents: coming(LIGHT_BLUE),
  TeacherBehaviourTerms: coming(LIGHT_BLUE),
  TeacherBehaviourEntry: coming(LIGHT_BLUE),
  AcademicStudentList: coming(LIGHT_BLUE),
  AcademicStudentReport: coming(LIGHT_BLUE),
  AcademicSubjectLessonReport: coming(LIGHT_BLUE),
  Homework: coming(LIGHT_BLUE),
  CreateHomework: coming(LIGHT_BLUE),
  TeacherHomework: coming(LIGHT_BLUE),
  HomeworkDetail: coming(LIGHT_BLUE),
  HomeworkCollection: coming(LIGHT_BLUE),
  HomeworkGrading: coming(LIGHT_BLUE),
  HomeworkResults: coming(LIGHT_BLUE),
  GradingScreen: coming(LIGHT_BLUE),
  SubmissionsList: coming(LIGHT_BLUE),

  // Staff
  StaffProfile: coming(LIGHT_BLUE),
  StaffSettings: coming(LIGHT_BLUE),
  StaffAcademic: { getComponent: () => StaffAcademicScreen, cardColor: DARK },
  StaffPayslips: coming(DARK),
  StaffSchoolInfo: coming(DARK),
  StaffRules: coming(DARK),
  StaffStudentLeaveRequests: coming(DARK),
  StaffTeacherLeaveRequests: coming(DARK),
  StaffMyLeaveRequest: coming(DARK),
  StaffDailyReport: coming(DARK),

  // Administrators
  AdminProfile: coming(BLACK),
  AdminClasses: coming(LIGHT_BLUE),
  AdminExams: coming(LIGHT_BLUE),
  AdminHomework: coming(LIGHT_BLUE),
  AdminClassDetail: coming(LIGHT_BLUE),
  AdminSchoolInfo: coming(DARK),
  AdminRules: coming(DARK),
  AdminStudentLeaveRequests: coming(DARK),
  AdminTeacherLeaveRequests: coming(DARK),
  AdminStaffLeaveRequests: coming(DARK),
  AdminDailyReport: coming(DARK),

  // Everybody
  PrivacyPolicy: coming(),
  TermsAndConditions: coming(),
  UserManualGuide: coming(),
});
