import type { Context } from 'hono';
import type { Sent } from '../src/core/reading/readers';
import { normalizeAppSessionRole } from '../src/core/session/roles';
import type { AppRole } from '../src/core/session/types';
import type { NotificationRecord } from '../src/notifications/notificationTypes';
import { bodyOf, ok, refuse, type SchoolEnv, type SchoolFrame } from './frame';
import { type Account, type People, pick } from './people';

type StoredNotification = Sent<NotificationRecord> & {
  id: number;
  role: AppRole;
  is_read: boolean;
  created_at: string;
};
type Draft = [
  type: string,
  title: string,
  message: string,
  hoursAgo: number,
  data?: Sent<NotificationRecord['data']>,
  myanmar?: Pick<Sent<NotificationRecord>, 'title_mm' | 'message_mm'>,
];

function draftsFor(role: AppRole, account: Account, { students, classes }: People): Draft[] {
  const child = students.find(({ id }) => id === account.childIds[0])?.name ?? 'Your child';
  const schoolClass = classes.find(({ teacherId }) => teacherId === account.employeeId) ?? classes[0];
  if (!schoolClass) return [];
  const { id, name, grade, section } = schoolClass;
  const aboutClass = { class_id: String(id), class_name: name };
  const studentCount = students.filter(({ classId }) => classId === id).length;
  const swap = { class_data: { id, grade, section, studentCount } };

  switch (role) {
    case 'guardian':
      return [
        ['attendance', 'Arrived at school', `${child} was marked present this morning.`, 0.4],
        ['homework', 'New homework', `${child} has new homework in Mathematics.`, 2, { priority: 'high' }],
        ['fees', 'School fee due', 'The fee for this month is due on Friday.', 5, { priority: 'high' }],
        ['announcement', 'Water festival holiday', 'The school is closed for ten days.', 20, { announcement_id: '1' }],
        ['event_created', 'Sports day', 'Families are welcome.', 26, { event_id: '1' }],
        ['exam_created', 'Final exams', 'The timetable is out.', 50, { exam_id: '5' }],
        ['leave', 'Leave approved', `The leave of ${child} was approved.`, 75],
        ['daily_report', 'Report card ready', `The report card of ${child} can be read now.`, 200],
      ];
    case 'teacher':
      return [
        ['attendance', 'Attendance missing', `Please take attendance for ${name}.`, 0.2, aboutClass],
        ['switch_request', 'Lesson swap', 'Daw Nilar Win asks to swap lessons.', 1, swap],
        ['leave', 'Leave request', `A student of ${name} asks for leave.`, 3, aboutClass],
        ['exam_assignment', 'Exam duty', `You watch over the exam of ${name}.`, 22, { ...aboutClass, exam_id: '5' }],
        ['grade_entry', 'Marks due', 'Please enter the marks by Friday.', 30, { ...aboutClass, exam_id: '3' }],
        ['announcement', 'Staff meeting', 'In the library after lessons.', 49, { announcement_id: '1' }],
        ['event_created', 'Sports day', 'See the calendar.', 80, { event_id: '1' }],
        ['homework', 'Homework handed in', `${name} has handed in its homework.`, 190],
      ];
    case 'staff':
      return [
        [
          'teacher_leave',
          'Leave request',
          'A teacher asks for leave.',
          0.5,
          undefined,
          { title_mm: 'ခွင့်လျှောက်လွှာ', message_mm: 'ဆရာတစ်ဦး ခွင့်လျှောက်ထားပါသည်။' },
        ],
        ['attendance', 'Attendance missing', `Nobody has taken attendance for ${name}.`, 1.5, aboutClass],
        ['announcement', 'Staff meeting', 'In the library after lessons.', 21, { announcement_id: '1' }],
        ['event_created', 'Sports day', 'See the calendar.', 60, { event_id: '1' }],
        ['daily_report', 'Daily report', 'Your report was read.', 170],
      ];
    case 'admin':
      return [
        ['student_leave', 'Leave request', 'Three students ask for leave.', 0.3, { leave_target: 'student' }],
        ['exam_created', 'New exam', 'It waits for your approval.', 2, { exam_id: '5' }],
        ['teacher_leave', 'Leave request', 'U Aung Ko Latt asks for leave.', 4, { leave_target: 'teacher' }],
        ['attendance', 'Staff attendance', 'Two members of the staff came late.', 28],
        ['announcement', 'Announcement sent', 'It has reached all families.', 45, { announcement_id: '1' }],
        ['switch_request', 'Lesson swap', `Two lessons of ${name} were swapped.`, 52, swap],
        ['daily_report', 'Daily reports', 'Five reports came in.', 180],
        ['homework', 'Homework this week', 'See what the classes have to do.', 190],
      ];
  }
}

/** One inbox for each account, with what it gets in each of its roles. */
export function addNotifications({ api, people, size, now }: SchoolFrame) {
  const inboxes = new Map<number, StoredNotification[]>();
  let lastId = 0;

  /** Years of the same, none of them read. */
  const addYears = (inbox: StoredNotification[]) => {
    const samples = [...inbox];
    for (let number = 0; inbox.length < 5000; number++) {
      const created_at = new Date(now().getTime() - number * 2_400_000).toISOString();
      inbox.push({ ...pick(samples, number), id: ++lastId, is_read: false, created_at });
    }
  };

  const openInbox = (account: Account) => {
    const inbox = account.memberships.flatMap((membership) => {
      const role = normalizeAppSessionRole(membership.role) ?? 'guardian';
      return draftsFor(role, account, people).map(
        ([type, title, message, hoursAgo, data, myanmar]): StoredNotification => ({
          id: ++lastId,
          type,
          role,
          title,
          message,
          ...myanmar,
          is_read: hoursAgo > 24,
          created_at: new Date(now().getTime() - hoursAgo * 3_600_000).toISOString(),
          data,
        }),
      );
    });
    if (size === 'large') addYears(inbox);
    inbox.sort((a, b) => b.created_at.localeCompare(a.created_at));
    inboxes.set(account.id, inbox);
    return inbox;
  };
  const inboxOf = (account: Account) => inboxes.get(account.id) ?? openInbox(account);

  api.get('/notifications', (c) => {
    const inbox = inboxOf(c.get('caller').account);
    const page = Math.max(1, Number(c.req.query('page')) || 1);
    const perPage = Math.min(100, Math.max(1, Number(c.req.query('per_page')) || 20));
    const countUnread = (role?: AppRole) => inbox.filter((one) => !one.is_read && (!role || one.role === role)).length;
    const pages = Math.max(1, Math.ceil(inbox.length / perPage));
    return ok(c, {
      notifications: inbox.slice((page - 1) * perPage, page * perPage),
      pagination: {
        current_page: page,
        per_page: perPage,
        total: inbox.length,
        total_pages: pages,
        has_more: page < pages,
      },
      summary: {
        total_unread: countUnread(),
        guardian_unread: countUnread('guardian'),
        teacher_unread: countUnread('teacher'),
        staff_unread: countUnread('staff'),
        admin_unread: countUnread('admin'),
      },
    });
  });

  api.on(['POST', 'PUT'], '/notifications/mark-all-read', async (c) => {
    const role = normalizeAppSessionRole(String((await bodyOf(c)).role));
    if (!role) return refuse(c, 422, 'The role is not known.');
    for (const one of inboxOf(c.get('caller').account)) if (one.role === role) one.is_read = true;
    return ok(c, undefined, 'All notifications marked as read');
  });

  const findOne = (c: Context<SchoolEnv>) =>
    inboxOf(c.get('caller').account).find(({ id }) => String(id) === c.req.param('id'));

  const markRead = (c: Context<SchoolEnv>) => {
    const one = findOne(c);
    if (!one) return refuse(c, 404, 'There is no such notification.');
    one.is_read = true;
    return ok(c, { notification_id: one.id, is_read: true, read_at: now().toISOString() }, 'Marked as read');
  };
  api.on(['POST', 'PUT', 'PATCH'], '/notifications/:id/read', markRead);
  api.on(['POST', 'PUT'], '/notifications/:id/mark-read', markRead);
  api.patch('/notifications/:id', markRead);

  api.delete('/notifications/:id', (c) => {
    const one = findOne(c);
    if (!one) return refuse(c, 404, 'There is no such notification.');
    const inbox = inboxOf(c.get('caller').account);
    inbox.splice(inbox.indexOf(one), 1);
    return ok(c, undefined, 'Notification deleted');
  });
}
