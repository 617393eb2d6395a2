import academicTexts from './mm/academic.json';
import academicReportTexts from './mm/academicReport.json';
import adminTexts from './mm/admin.json';
import announcementTexts from './mm/announcement.json';
import appUpdateTexts from './mm/appUpdate.json';
import attendanceTexts from './mm/attendance.json';
import authTexts from './mm/auth.json';
import classDetailTexts from './mm/classDetail.json';
import classesTexts from './mm/classes.json';
import classInfoTexts from './mm/classInfo.json';
import commonTexts from './mm/common.json';
import drawerTexts from './mm/drawer.json';
import examsTexts from './mm/exams.json';
import feesTexts from './mm/fees.json';
import guardianAcademicReportTexts from './mm/guardianAcademicReport.json';
import homeTexts from './mm/home.json';
import homeworkTexts from './mm/homework.json';
import leaveTexts from './mm/leave.json';
import leaveRequestTexts from './mm/leaveRequest.json';
import messagingTexts from './mm/messaging.json';
import myClassesTexts from './mm/myClasses.json';
import notificationsTexts from './mm/notifications.json';
import paymentTexts from './mm/payment.json';
import payslipsTexts from './mm/payslips.json';
import profileTexts from './mm/profile.json';
import publicTexts from './mm/public.json';
import rankingsTexts from './mm/rankings.json';
import remarksTexts from './mm/remarks.json';
import reportCardTexts from './mm/reportCard.json';
import rulesTexts from './mm/rules.json';
import schoolInfoTexts from './mm/schoolInfo.json';
import screensTexts from './mm/screens.json';
import settingsTexts from './mm/settings.json';
import staffTexts from './mm/staff.json';
import studentProfileTexts from './mm/studentProfile.json';
import studentReportCardTexts from './mm/studentReportCard.json';
import subjectsTexts from './mm/subjects.json';
import teacherTexts from './mm/teacher.json';
import timetableTexts from './mm/timetable.json';
import utilitiesTexts from './mm/utilities.json';

export const mmTexts = {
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
