import academicTexts from './zh/academic.json';
import academicReportTexts from './zh/academicReport.json';
import adminTexts from './zh/admin.json';
import announcementTexts from './zh/announcement.json';
import appUpdateTexts from './zh/appUpdate.json';
import attendanceTexts from './zh/attendance.json';
import authTexts from './zh/auth.json';
import classDetailTexts from './zh/classDetail.json';
import classesTexts from './zh/classes.json';
import classInfoTexts from './zh/classInfo.json';
import commonTexts from './zh/common.json';
import drawerTexts from './zh/drawer.json';
import examsTexts from './zh/exams.json';
import feesTexts from './zh/fees.json';
import guardianAcademicReportTexts from './zh/guardianAcademicReport.json';
import homeTexts from './zh/home.json';
import homeworkTexts from './zh/homework.json';
import leaveTexts from './zh/leave.json';
import leaveRequestTexts from './zh/leaveRequest.json';
import messagingTexts from './zh/messaging.json';
import myClassesTexts from './zh/myClasses.json';
import notificationsTexts from './zh/notifications.json';
import paymentTexts from './zh/payment.json';
import payslipsTexts from './zh/payslips.json';
import profileTexts from './zh/profile.json';
import publicTexts from './zh/public.json';
import rankingsTexts from './zh/rankings.json';
import remarksTexts from './zh/remarks.json';
import reportCardTexts from './zh/reportCard.json';
import rulesTexts from './zh/rules.json';
import schoolInfoTexts from './zh/schoolInfo.json';
import screensTexts from './zh/screens.json';
import settingsTexts from './zh/settings.json';
import staffTexts from './zh/staff.json';
import studentProfileTexts from './zh/studentProfile.json';
import studentReportCardTexts from './zh/studentReportCard.json';
import subjectsTexts from './zh/subjects.json';
import teacherTexts from './zh/teacher.json';
import timetableTexts from './zh/timetable.json';
import utilitiesTexts from './zh/utilities.json';

export const zhTexts = {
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
