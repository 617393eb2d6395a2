import { adminChatAPI, staffChatAPI, teacherChatAPI } from './schoolChatAPI';
import type { SchoolRole } from './schoolChatTypes';

/** Teachers read English whatever their language, the others the texts under these keys. */
const TEACHER_WORDS = {
  classesFailed: 'Failed to load classes',
  classesFailedAlert: 'Failed to load classes. Please try again.',
  noClasses: 'No classes available',
  pullToRefresh: 'Pull down to refresh',
  studentsLabel: 'Students',
  classTeacher: 'Class Teacher',
  tapToViewStudents: 'Tap to view students and start chatting',
  unreadMessage: 'unread message',
  unreadMessages: 'unread messages',

  studentsFailed: 'Failed to load students',
  studentsFailedAlert: 'Failed to load students. Please try again.',
  studentsTitle: 'Students',
  searchPlaceholder: 'Search by name or roll number...',
  studentFound: 'student found',
  studentsFound: 'students found',
  noSearchMatches: 'No students match your search',
  tryDifferentSearch: 'Try a different search term',
  noStudents: 'No students found',
  roll: 'Roll',
  guardianLabel: 'Guardian',
  noMessagesYet: 'No messages yet',
  tapToCreateGroup: 'Tap to create group and start chatting',
  groupFailed: 'Failed to create group',
};

type ChatWords = typeof TEACHER_WORDS;

const OFFICE_WORDS: ChatWords = {
  classesFailed: 'staff.chat.classesLoadFailed',
  classesFailedAlert: 'staff.chat.classesLoadFailed',
  noClasses: 'staff.chat.noClasses',
  pullToRefresh: 'staff.chat.pullToRefresh',
  studentsLabel: 'staff.chat.studentsLabel',
  classTeacher: 'staff.chat.classTeacher',
  tapToViewStudents: 'staff.chat.tapToViewStudents',
  unreadMessage: 'staff.chat.unreadMessage',
  unreadMessages: 'staff.chat.unreadMessages',

  studentsFailed: 'staff.chat.studentsLoadFailed',
  studentsFailedAlert: 'staff.chat.studentsLoadFailed',
  studentsTitle: 'staff.chat.studentsTitle',
  searchPlaceholder: 'staff.chat.searchPlaceholder',
  studentFound: 'staff.chat.studentFound',
  studentsFound: 'staff.chat.studentsFound',
  noSearchMatches: 'staff.chat.noSearchMatches',
  tryDifferentSearch: 'staff.chat.tryDifferentSearch',
  noStudents: 'staff.chat.noStudents',
  roll: 'screens.rollNo',
  guardianLabel: 'staff.chat.guardianLabel',
  noMessagesYet: 'staff.chat.noMessagesYet',
  tapToCreateGroup: 'staff.chat.tapToCreateGroup',
  groupFailed: 'Failed to create conversation',
};

/** What stands for a class: the second word of its name, "10" for "Year 10 B". */
const secondWord = (className: string) => className.split(' ')[1] || 'C';

/** In what the school's people differ when they write to families. */
export const SCHOOL_CHATS = {
  teacher: {
    role: 'teacher',
    api: teacherChatAPI,
    words: TEACHER_WORDS,
    /** Where the texts of a conversation stand. */
    section: 'messaging',
    usualPollSeconds: 300,
    writeFace: secondWord,
    studentListRoute: 'TeacherMessageStudentList',
    threadRoute: 'TeacherChatDetail',
  },
  admin: {
    role: 'admin',
    api: adminChatAPI,
    words: OFFICE_WORDS,
    section: 'staff',
    usualPollSeconds: 180,
    writeFace: (className: string) => [...secondWord(className)][0],
    studentListRoute: 'AdminMessageStudentList',
    threadRoute: 'AdminChatDetail',
  },
  staff: {
    role: 'staff',
    api: staffChatAPI,
    words: OFFICE_WORDS,
    section: 'staff',
    usualPollSeconds: 300,
    writeFace: secondWord,
    studentListRoute: 'StaffMessageStudentList',
    threadRoute: 'StaffChatDetail',
  },
} as const;

export type SchoolChat = (typeof SCHOOL_CHATS)[SchoolRole];
