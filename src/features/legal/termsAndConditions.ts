import { bullets, type LegalDocumentSection, paragraph } from './legalDocument';

export const TERMS_LAST_UPDATED = 'January 1, 2027';

export const TERMS_AND_CONDITIONS_SECTIONS: LegalDocumentSection[] = [
  {
    title: '1. Agreement to the Terms',
    blocks: [
      paragraph('These terms say what you can expect of Tavenor, and what is expected of you.'),
      paragraph('By signing in, you agree to them.'),
      paragraph(
        'If you do not agree, please do not use the app. The office of your school can tell you how else to reach the school.',
      ),
    ],
  },
  {
    title: '2. What the App Is',
    blocks: [
      paragraph('Tavenor is an app for the daily life of a school. It is made for three groups of people:'),
      bullets(
        'Guardians — they follow how their children are doing, and stay in touch with the school.',
        'Teachers — they look after their classes, and keep families informed.',
        'Staff and administrators — they look after attendance, leave and records.',
      ),
      paragraph('The app is not made for emergencies. If something cannot wait, please call.'),
    ],
  },
  {
    title: '3. Eligibility',
    blocks: [
      paragraph('You can use Tavenor with an account if all of the following is true:'),
      bullets(
        'Your school has created the account for you.',
        'You are a guardian of a child at the school, or you work for the school.',
        'You are old enough to agree to these terms under the law that applies to you.',
        'You use the account yourself.',
      ),
      paragraph('There are no accounts for children.'),
    ],
  },
  {
    title: '4. Accounts and Access',
    blocks: [
      paragraph('4.1 Your account'),
      paragraph('Your school creates your account and decides which role it has.'),
      paragraph(
        'You sign in with your email address or phone number and a password. The school may ask you to choose a new password when you first sign in.',
      ),
      paragraph('4.2 Keeping it safe'),
      paragraph('Your account opens records that are not meant for everybody. Please protect it:'),
      bullets(
        'Keep your password to yourself.',
        'Sign out on phones and computers that others use too.',
        'Change your password if somebody else may know it.',
      ),
      paragraph('If somebody else has used your account, tell the office of your school at once.'),
      paragraph('4.3 Forgotten passwords'),
      paragraph(
        'You can reset a forgotten password on the sign-in page, with the phone number of your account. If that does not work, ask the office of your school.',
      ),
      paragraph('4.4 Changing and closing an account'),
      paragraph('Your school can change the role of your account and the children that belong to it.'),
      paragraph(
        'You cannot delete your account in the app. If you want it to be deleted, ask the office of your school.',
      ),
    ],
  },
  {
    title: '5. Services by Role',
    blocks: [
      paragraph('What you see depends on your role. These are the main services:'),
      paragraph('5.1 Guardians'),
      bullets(
        'School day — the timetable of your child, and the lesson that is going on.',
        'Attendance — when your child was present, absent or on leave.',
        'Homework — what is due, and handing it in.',
        'Exams and reports — dates, marks and report cards.',
        'Leave — asking for leave for your child.',
        'Fees — what is due, and telling the school what you have paid.',
        'News and messages — announcements, and chats with the school.',
      ),
      paragraph('5.2 Teachers'),
      bullets(
        'Classes — your classes, subjects and students.',
        'Attendance — marking it for your lessons, and looking back on it.',
        'Your own day — when you came and went.',
        'Homework — giving it, and noting who has handed it in.',
        'Exams and reports — entering marks and remarks.',
        'Leave — your own requests, and those of your students.',
        'News and messages — announcements, and chats with families.',
        'Payslips and daily reports — what you were paid, and what you tell the school.',
      ),
      paragraph('5.3 Staff and administrators'),
      bullets(
        'Attendance — who is at school today, and marking it.',
        'Your own day — for staff: when you came and went.',
        'Leave — decisions on the requests of others. For staff also: your own requests.',
        'Payslips — for staff: what you were paid.',
        'Daily reports — what you tell the school, and its answer.',
        'News — announcements and events.',
        'Exams and chats — for administrators: the exams of the school, and chats with families.',
      ),
      paragraph('5.4 Everybody'),
      paragraph(
        'Everybody can look up the information and the rules of the school, and use the app in English, Myanmar or Chinese.',
      ),
    ],
  },
  {
    title: '6. Acceptable Use',
    blocks: [
      paragraph('Please treat others in the app as you would at school. You must not:'),
      bullets(
        'use the account of somebody else, or let others use yours;',
        'enter records that you know to be wrong;',
        'report a payment that you have not made;',
        'insult, threaten or harass anybody;',
        'send anything that is against the law or not fit for a school;',
        'pass on pictures of children without the consent of their guardians;',
        'pass on what the app tells you about other families;',
        'advertise;',
        'try to open records that are not meant for you;',
        'disturb the servers of the app or of the school;',
        'change the app, or pass on a changed copy of it.',
      ),
      paragraph('The school can close the account of anybody who does.'),
    ],
  },
  {
    title: '7. User Content and Communications',
    blocks: [
      paragraph('7.1 What you send'),
      paragraph(
        'What you write and the pictures that you send remain yours. You allow your school to keep them, and to show them to those for whom they are meant.',
      ),
      paragraph('Only send what you have a right to send.'),
      paragraph('7.2 Chats'),
      paragraph('Everybody in a chat can read what you send there. They can copy your words and save your pictures.'),
      paragraph('You can delete your own messages. Others may have read or saved them before.'),
      paragraph('7.3 Announcements and notifications'),
      paragraph(
        'The school decides what it announces. A notification can come late or not at all, so please open the app from time to time.',
      ),
    ],
  },
  {
    title: '8. School Records and Data',
    blocks: [
      paragraph(
        'Attendance, marks, reports, fees and payslips are records of your school. Tavenor shows what the server of the school sends.',
      ),
      paragraph('If a record is wrong, please tell the office of your school. Only the school can put it right.'),
    ],
  },
  {
    title: '9. Fees and Payments',
    blocks: [
      paragraph(
        'The school sets its fees. You do not pay inside the app: you send the money to an account that the school names, and then report the payment in the app with a picture of the receipt. Only the school can tell whether the money has arrived. Please ask its office about mistakes and refunds.',
      ),
    ],
  },
  {
    title: '10. Device Permissions',
    blocks: [
      paragraph('The app asks for the following permissions:'),
      bullets(
        'Location — on the home screen of teachers and staff who check in, to see whether they are at the school. The map of the public directory also asks for it, to show the schools around you.',
        'Camera — when you choose to take a picture.',
        'Photos — when you save a picture to your gallery. To send pictures, you choose them yourself, and the app sees no others.',
        'Notifications — when you open the app or sign in, if your phone requires that.',
      ),
      paragraph(
        'You can say no, and you can change your mind in the settings of your phone. Only what needs the permission then stops working: without your location, for example, you cannot check in or out.',
      ),
    ],
  },
  {
    title: '11. Intellectual Property',
    blocks: [
      paragraph('The app with its name and its drawings belongs to those who made it.'),
      paragraph('You may use the app, but not sell it or present it as your own.'),
      paragraph('The name, the logo and the texts of your school belong to your school.'),
      paragraph('Worksheets and other teaching material belong to those who made them.'),
    ],
  },
  {
    title: '12. Outside Services',
    blocks: [
      paragraph(
        'Some links open pages or apps that are not part of Tavenor, and payments go through banks or other payment services. All of these have terms of their own.',
      ),
    ],
  },
  {
    title: '13. Availability and Changes',
    blocks: [
      paragraph(
        'The app needs a connection to the server of your school. Without it, new records do not arrive, and what you enter does not reach the school.',
      ),
      paragraph(
        'A new version can change the app and these terms; the date at the top says when the terms last changed. Some new versions must be installed before you can go on.',
      ),
    ],
  },
  {
    title: '14. Disclaimers',
    blocks: [
      paragraph('TAVENOR IS PROVIDED AS IT IS, AND AS FAR AS IT IS AVAILABLE.'),
      paragraph('AS FAR AS THE LAW ALLOWS, THERE IS NO WARRANTY THAT:'),
      bullets(
        'the app can always be reached and has no faults;',
        'all records of the school are right and complete;',
        'every notification arrives in time;',
        'phones, networks and outside services work as they should.',
      ),
      paragraph('Rights that the law gives you, and that no terms can take away, remain yours.'),
    ],
  },
  {
    title: '15. Limitation of Liability',
    blocks: [
      paragraph('AS FAR AS THE LAW ALLOWS, THOSE WHO PROVIDE TAVENOR ARE NOT LIABLE FOR LOSS THAT COMES FROM:'),
      bullets(
        'times when the app cannot be reached;',
        'records that are wrong, late or missing;',
        'somebody else who uses your account;',
        'payments that went to the wrong account;',
        'what other people write or do.',
      ),
      paragraph('THIS ALSO HOLDS FOR LOST INCOME, FOR LOST DATA AND FOR INDIRECT LOSS.'),
      paragraph('It does not hold where the law forbids such a limit.'),
    ],
  },
  {
    title: '16. Indemnification',
    blocks: [
      paragraph('As far as the law provides for it, you may have to pay for losses that you cause if:'),
      bullets(
        'you break these terms;',
        'you send something that you have no right to send;',
        'you enter false records on purpose;',
        'you let somebody else use your account;',
        'you hurt the rights of others in the app.',
      ),
    ],
  },
  {
    title: '17. Termination',
    blocks: [
      paragraph('You can stop using Tavenor whenever you want: sign out, and remove the app from your phone.'),
      paragraph('Your school can close your account, for example when you or your child leave the school.'),
      paragraph('Neither of these deletes the records of the school. Its office can tell you what becomes of them.'),
    ],
  },
  {
    title: '18. Privacy',
    blocks: [
      paragraph(
        'The privacy policy says which information the app handles, where it goes and what stays on your phone.',
      ),
      paragraph('You find it in your account in the app, next to these terms.'),
    ],
  },
  {
    title: '19. Governing Law and Disputes',
    blocks: [
      paragraph('Your school can tell you which law applies to your use of the app.'),
      paragraph('If there is a dispute, please talk to the office of your school first. You can still go to court.'),
    ],
  },
  {
    title: '20. General Provisions',
    blocks: [
      bullets(
        "School rules — your school's rules also apply.",
        'Invalid parts — if a part of these terms does not hold, the others still do.',
        'Later use — a right that nobody has used yet is not lost.',
        'Transfer — you cannot hand your account over to somebody else.',
        'Language — these terms are written in English, whatever language the app is in.',
      ),
    ],
  },
  {
    title: '21. Contact and Support',
    blocks: [
      paragraph('If you have a question, these are the places to turn to:'),
      bullets(
        'The office of your school, for everything about your account, your children and your records.',
        '"School Info" in the app, for the address, the phone number and the office hours of the school.',
        '"Help & Support" in your account, where the app shows it, for questions about the app itself.',
      ),
      paragraph('By using Tavenor, you confirm that you have read these terms and agree to them.'),
    ],
  },
];
