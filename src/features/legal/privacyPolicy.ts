import { bullets, closing, type LegalDocumentSection, paragraph, spaced, subheading } from './legalDocument';

export const PRIVACY_LAST_UPDATED = 'January 1, 2027';

export const PRIVACY_POLICY_SECTIONS: LegalDocumentSection[] = [
  {
    title: 'Introduction',
    blocks: [
      paragraph(
        'Tavenor connects families, teachers and staff with their school. This policy says which information the app handles, where it goes and what stays on your phone.',
      ),
      paragraph(
        'Your school keeps the records that you see in Tavenor, and decides who may see them. Some questions about them can therefore only be answered by your school.',
      ),
    ],
  },
  {
    title: 'Information Collected',
    blocks: [
      paragraph('You enter the following yourself, depending on your role:'),
      bullets(
        'Your email address or phone number and your password, when you sign in or reset a password.',
        'Messages and pictures that you send in chats.',
        'Leave requests, with their dates, the reason and a picture if you add one.',
        'Payments that you report to the school, with a picture of the receipt.',
        'Homework, answers to polls and events, and daily reports.',
        'What teachers, staff and administrators record about the school day, such as attendance, marks and remarks.',
      ),
      spaced('The app adds the following by itself:'),
      bullets(
        'The version of the app and the kind of phone that it was made for.',
        'The network address of your phone, which every server sees when the app asks it for something.',
        'A code that lets notifications reach your phone, if you allow them. It is sent when you sign in.',
        'The position of your phone, if you allow it, while a teacher or a member of staff has a home screen with check-in open. The phone compares it with the places of the school and does not send it to the school.',
        'The times when teachers and staff check in and out.',
        'Which messages and announcements you have opened.',
        'Copies of your profile and of those of your children with their marks, and drafts of what you type. These stay on your phone.',
      ),
    ],
  },
  {
    title: 'Uses of the Information',
    blocks: [
      paragraph('The app uses this information:'),
      bullets(
        'To sign you in and to show you what belongs to your role.',
        'To show guardians how their children are doing at school.',
        'To let teachers and staff record the school day.',
        'To pass on messages, announcements and daily reports.',
        'To bring leave requests to those who decide on them.',
        'To let the school compare payments with their receipts.',
        'To let teachers and staff check in only when they are at the school.',
        'To send notifications to your phone.',
        'To find out whether there is a new version of the app.',
      ),
    ],
  },
  {
    title: 'Sharing',
    blocks: [
      paragraph('Your information goes to the places below. What outside services receive is described further down.'),
      subheading('Your school'),
      paragraph(
        'Almost everything that you enter goes to the server of your school. The school decides who may see it there.',
      ),
      subheading('The sign-in service of Tavenor'),
      paragraph(
        'When you sign in, this service receives your email address or phone number, your password and the code for notifications, and tells the app which server is that of your school. If you reset a forgotten password, it receives your phone number and the new password; if you change your password in your account, it receives the old and the new one. A new password that you have to choose when you first sign in goes to your school. Whenever you open the app, the service learns its version, so that it can name a newer one.',
      ),
      subheading('Other people at your school'),
      paragraph(
        'What you send in a chat can be read by the others in that chat, and in a translation if the server of your school makes one. They can copy your words and save your pictures.',
      ),
      subheading('Other apps on your phone'),
      paragraph(
        'When you tap a link, a phone number or an email address, it opens in another app. That app receives the address that you tapped.',
      ),
    ],
  },
  {
    title: 'Data Security',
    blocks: [
      paragraph('The app protects what it keeps on your phone:'),
      bullets(
        'The keys that keep you signed in lie in the secure storage of the phone.',
        'Android is told to leave the data of the app out of its backups.',
        'Drafts and copies of profiles are only shown to the account that they belong to, also when others sign in on the same phone.',
        'An answer that arrives after you have signed out is thrown away.',
      ),
      spaced(
        'A browser has no secure storage. If you use Tavenor in a browser that others use too, sign out when you have finished. Lock your phone, and keep your password to yourself.',
        8,
      ),
    ],
  },
  {
    title: "Children's Privacy",
    blocks: [
      paragraph(
        'Tavenor has no accounts for children. What it shows about a child comes from the school and from the guardians. The school decides which guardians belong to a child: if you see a child that is not yours, please tell the office of your school at once.',
      ),
    ],
  },
  {
    title: 'Rights of the User',
    blocks: [
      paragraph(
        'The law may give you further rights, which your school can explain to you. In any case you can do the following:',
      ),
      bullets(
        'Ask your school what it has recorded about you and your children.',
        'Ask your school to correct what is wrong.',
        'Turn notifications off in the app, and take back in the settings of your phone what you have allowed.',
        'Sign out whenever you want.',
      ),
    ],
  },
  {
    title: 'Account Creation and Management by School Administrators',
    blocks: [
      paragraph(
        'You cannot create an account in the app. Your school creates it, decides on its role and names the children that belong to it. If your name, your phone number or your email address has changed, please tell the office of your school.',
      ),
    ],
  },
  {
    title: 'Account Deletion and Data Removal',
    blocks: [
      paragraph(
        'You cannot delete your account in the app. If you want it to be deleted, ask the office of your school. It can also tell you which records it has to keep.',
      ),
      paragraph('When you sign out, the app removes the following from your phone:'),
      bullets(
        'The keys that kept you signed in.',
        'Your name, your role and the names of your children.',
        'The copies of profiles.',
        'The code for notifications. Without a connection, the app tries again when it is next opened.',
      ),
      spaced(
        'Some things stay on the phone after you have signed out: drafts, notes that teachers keep only on the phone, your answers to polls, what you have pinned and the way in which you last paid; the email address or phone number of the last sign-in, if you ticked "Remember me"; the settings of the app and what you saved in the public directory of schools. Pictures that you looked at can stay in temporary files, and pictures that you saved stay in your gallery. If the school ends your session before you sign out, the names of your children and the copies of profiles stay, too, until somebody signs in and out again. On Android you can remove all of this, except the saved pictures, by clearing the data of the app in the settings of the phone.',
      ),
    ],
  },
  {
    title: 'Data Retention',
    blocks: [
      paragraph(
        'Your school decides how long it keeps its records, and can tell you. What lies on your phone stays there until it is sent, replaced or removed as described above.',
      ),
    ],
  },
  {
    title: 'International Transfers',
    blocks: [
      paragraph(
        "The app does not know where your school's server is. Your school can tell you where your records are kept, and whether they leave the country.",
      ),
    ],
  },
  {
    title: 'Outside Services',
    blocks: [
      paragraph(
        'Notifications travel with their text through the push service of your phone. The public directory of schools, which some people use without an account, has a map that comes from an outside service. That service sees which area you look at. The map asks for your position to show the schools around you. To place schools on the map, the app sends their names and addresses to a search service. All these services have privacy policies of their own.',
      ),
    ],
  },
  {
    title: 'Push Notifications',
    blocks: [
      paragraph(
        'The app asks whether it may show notifications when you open it or sign in, if your phone requires that and you have not allowed it yet. You can turn them off in your account in the app, or in the settings of your phone. If you turn them on again in the app, they return after your next sign-in.',
      ),
    ],
  },
  {
    title: 'Compliance',
    blocks: [
      paragraph('For legal questions, ask your school. It can tell you:'),
      bullets(
        'Which law protects your information.',
        'Where your records lie.',
        'How long they are kept.',
        'Who at the school may see them.',
        'Where you can complain.',
      ),
      spaced(
        'You find the address, the phone number and the office hours of your school under "School Info". If your account shows "Help & Support", you can also ask there about the app itself.',
      ),
      closing('By using Tavenor, you confirm that you have read this privacy policy.'),
    ],
  },
];
