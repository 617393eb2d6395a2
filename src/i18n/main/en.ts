import academicTexts from './en/academic.json';
import academicReportTexts from './en/academicReport.json';
import adminTexts from './en/admin.json';
import announcementTexts from './en/announcement.json';
import appUpdateTexts from './en/appUpdate.json';
import attendanceTexts from './en/attendance.json';
import authTexts from './en/auth.json';
import classDetailTexts from './en/classDetail.json';
import classesTexts from './en/classes.json';
import classInfoTexts from './en/classInfo.json';
import commonTexts from './en/common.json';
import drawerTexts from './en/drawer.json';
import examsTexts from './en/exams.json';
import feesTexts from './en/fees.json';
import guardianAcademicReportTexts from './en/guardianAcademicReport.json';
import homeTexts from './en/home.json';
import homeworkTexts from './en/homework.json';
import leaveTexts from './en/leave.json';
import leaveRequestTexts from './en/leaveRequest.json';
import messagingTexts from './en/messaging.json';
import myClassesTexts from './en/myClasses.json';
import notificationsTexts from './en/notifications.json';
import paymentTexts from './en/payment.json';
import payslipsTexts from './en/payslips.json';
import profileTexts from './en/profile.json';
import publicTexts from './en/public.json';
import rankingsTexts from './en/rankings.json';
import remarksTexts from './en/remarks.json';
import reportCardTexts from './en/reportCard.json';
import rulesTexts from './en/rules.json';
import schoolInfoTexts from './en/schoolInfo.json';
import screensTexts from './en/screens.json';
import settingsTexts from './en/settings.json';
import staffTexts from './en/staff.json';
import studentProfileTexts from './en/studentProfile.json';
import studentReportCardTexts from './en/studentReportCard.json';
import subjectsTexts from './en/subjects.json';
import teacherTexts from './en/teacher.json';
import timetableTexts from './en/timetable.json';
import utilitiesTexts from './en/utilities.json';

export const enTexts = {
  common: commonTexts,
  appUpdate: appUpdateTexts,
  auth: authTexts,
  home: homeTexts,
  announcement: announcementTexts,
  attendance: attendanceTexts,
  profile: profileTexts,
  settings: settingsTexts,
  notifications: notificationsTexts,
  leaveRequest: leaveRequestTexts,
  academic: academicTexts,
  classes: classesTexts,
  subjects: subjectsTexts,
  classInfo: classInfoTexts,
  timetable: timetableTexts,
  fees: feesTexts,
  schoolInfo: schoolInfoTexts,
  payment: paymentTexts,
  exams: examsTexts,
  homework: homeworkTexts,
  rules: rulesTexts,
  utilities: utilitiesTexts,
  leave: leaveTexts,
  teacher: teacherTexts,
  myClasses: myClassesTexts,
  classDetail: classDetailTexts,
  studentProfile: studentProfileTexts,
  remarks: remarksTexts,
  rankings: rankingsTexts,
  screens: screensTexts,
  payslips: payslipsTexts,
  messaging: messagingTexts,
  academicReport: academicReportTexts,
  reportCard: reportCardTexts,
  studentReportCard: studentReportCardTexts,
  staff: staffTexts,
  guardianAcademicReport: guardianAcademicReportTexts,
  admin: adminTexts,
  drawer: drawerTexts,
  public: publicTexts,
};
