import { signInAs } from '@tests/signInAs';
import { guardianHomeworkService } from './guardian/guardianHomeworkService';
import { createHomework } from './teacher/create/createHomework';
import { homeworkNotificationService } from './teacher/homeworkNotificationService';
import { resultsDistributionService } from './teacher/resultsDistributionService';
import { type HomeworkDraft, teacherHomeworkService } from './teacher/teacherHomeworkService';

jest.mock('@/platform/formFile', () => ({
  appendFile: async (form: FormData, field: string, { name, type }: { name: string; type: string }) =>
    form.append(field, new File(['photo'], `${name} as ${type}`) as never),
}));

const draft: HomeworkDraft = {
  title: ' Areas ',
  description: ' Two pages ',
  subject_id: 1,
  class_id: 13,
  start_date: new Date(2026, 2, 5).toISOString(),
  end_date: 'never',
  start_time: '9:05',
  end_time: '',
  online_answer: true,
  attachments: [
    { name: 'a.PNG', type: 'photo', uri: 'file:a' },
    { name: 'b.heic', type: 'photo', uri: 'file:b' },
  ],
};

it("sends a new homework with the teacher's own day and time", async () => {
  await signInAs('teacher');
  const errors = { end_date_time: ['The end must be after the start.'] };
  school.reply('POST /teacher/homework', 422, { success: false, message: 'Please check', errors });
  await expect(teacherHomeworkService.createHomework(draft)).rejects.toThrow('The end must be after the start.');
  const [request] = school.requestsTo('POST /teacher/homework');
  expect(Object.entries(request?.body as object)).toEqual([
    ['name', ' Areas '],
    ['description', 'Two pages'],
    ['class_id', '13'],
    ['subject_id', '1'],
    ['online_answer', 'true'],
    ['start_date_time', '2026-03-05T09:05:00'],
    ['attachments[]', ['a.PNG as image/png', 'b.heic as image/jpeg']],
    ['question[question_type]', 'images'],
  ]);
});

it('shows a new homework to the teacher and to the families at the time that was chosen', async () => {
  await signInAs('teacher');
  const end = { end_date: new Date(2026, 2, 6).toISOString(), end_time: '10:00' };
  await teacherHomeworkService.createHomework({ ...draft, ...end });
  const [created] = await teacherHomeworkService.getHomeworkList({ class_id: 13 });
  await signInAs('guardian');
  const [set] = await guardianHomeworkService.getHomeworkList(1035);
  for (const homework of [created, set]) expect(homework).toMatchObject({ start_time: '09:05', end_time: '10:00' });
});

it('sets a homework once when the answer is lost', async () => {
  await signInAs('teacher');
  school.lose('POST /teacher/homework');
  const end = { end_date: new Date(2026, 2, 6).toISOString(), end_time: '10:00' };
  expect(await createHomework('homework/new', { ...draft, ...end })).toEqual({ success: true });
  expect(school.requestsTo('POST /teacher/homework')).toHaveLength(1);
});

it.each([
  [404, {}, []],
  [200, { success: true, data: [{ id: 1, status: 'ongoing' }] }, [1]],
  [200, { success: true, data: { homework: { 0: { id: 2 }, 3: null } } }, [2]],
  [200, { success: true, data: null }, []],
])("reads a teacher's list from %i %j", async (status, body, ids) => {
  await signInAs('teacher');
  school.reply('GET /teacher/homework', status, body);
  const list = await teacherHomeworkService.getHomeworkList({ class_id: '', page: 0 });
  expect(list.map(({ id }) => id)).toEqual(ids);
  expect(school.requestsTo('GET /teacher/homework')[0]?.query).toEqual({ status: 'all', page: '0' });
});

it('asks for the homework of one subject and status', async () => {
  await signInAs('teacher');
  await teacherHomeworkService.getHomeworkBySubject(7, 'ongoing');
  expect(school.requestsTo('GET /teacher/homework')[0]?.query).toEqual({ status: 'ongoing', subject_id: '7' });
});

it('reads the marks that the school has', async () => {
  await signInAs('teacher');
  school.answer('GET /teacher/homework/5/collection-status', [
    { id: 1, name: 'Thiri', roll_number: 7, status: 'Submitted', avatar: null },
    { id: 2, rollNumber: '8', collection_status: 'UNCOLLECTED', status: 'submitted' },
    { id: 3, collectionStatus: 'pending' },
  ]);
  const students = await teacherHomeworkService.getHomeworkCollectionStatus(5);
  expect(students[0]).toEqual({ id: 1, name: 'Thiri', rollNumber: '7', collectionStatus: 'collected', avatarUrl: '' });
  expect(students.slice(1)).toMatchObject([
    { rollNumber: '8', collectionStatus: 'not_collected' },
    { collectionStatus: null },
  ]);
});

it('tells guardians what has become of a homework', async () => {
  await signInAs('teacher');
  const route = 'POST /homework/notifications/send';
  school.answer(route, null);
  const news = { recipient_ids: [9], homework_id: 5, homework_title: 'Map' };
  const graded = { ...news, student_id: 3, teacher_name: 'Daw Hla' };
  await homeworkNotificationService.sendGradeNotification({ ...graded, score: 0, total_marks: 50 });
  await homeworkNotificationService.sendGradeNotification(graded);
  await homeworkNotificationService.sendCollectionNotification({ ...news, collection_status: 'not_collected' });
  await homeworkNotificationService.sendStatusChangeNotification({ ...news, new_status: 'results' });
  await homeworkNotificationService.sendAssignmentNotification({ ...news, due_date: '2026-03-08T18:00:00Z' });
  const sent = school.requestsTo(route).map(({ body }) => body as { notification: { message: string } });
  expect(sent.map(({ notification }) => notification.message)).toEqual([
    'Map has been graded by Daw Hla - Score: 0/50',
    'Map has been graded by Daw Hla',
    'Map has been marked as not collected',
    'Map results are now available',
    'Map - Due: Mar 9, 2026',
  ]);
  expect(sent[0]).toMatchObject({
    recipient_type: 'guardian',
    recipient_ids: [9],
    notification: { homework_id: 5, student_id: 3, data: { score: 0 }, priority: 'high' },
  });
});

it('tells the app of changes once the school has taken them, student by student', async () => {
  await signInAs('teacher');
  const heard = jest.fn();
  const { addHomeworkUpdateListener, distributeStatus, disconnectRealTimeSync } = resultsDistributionService;
  addHomeworkUpdateListener(() => {
    throw new Error('A broken listener');
  });
  addHomeworkUpdateListener(heard);
  const notification = { type: 'status_changed', title: 'Map', message: 'It is over' } as const;
  const change = { homework_id: 5, new_status: 'completed', updated_by: 'Daw Hla', notification } as const;
  const distribute = () => distributeStatus({ ...change, student_ids: [3, 4] });

  const route = 'POST /homework/results/distribute-status';
  school.reply(route, 200, { success: false, message: 'Locked' });
  await expect(distribute()).rejects.toThrow('Locked');
  expect(heard).not.toHaveBeenCalled();
  school.reply(route, 200, { success: true });
  await distribute();
  const updated_at = expect.any(String);
  expect(heard.mock.calls).toEqual([3, 4].map((student_id) => [{ ...change, student_id, updated_at }]));

  disconnectRealTimeSync();
  await distribute();
  expect(heard).toHaveBeenCalledTimes(2);
});

it('hands work in again when another membership was active, and otherwise only once', async () => {
  await signInAs('both');
  const attachments = [{ uri: 'file:a', name: 'a.jpg', type: 'image/jpg' }];
  const work = { studentId: 1020, homeworkId: 5, attachments };
  school.reply('GET /guardian/homework/5', 422, {});
  await guardianHomeworkService.submitHomework(work);
  const route = 'POST /guardian/homework/5/submit';
  const body = { student_id: '1020', type: 'images', 'files[]': ['a.jpg as image/jpg'] };
  expect(school.requestsTo(route).map((request) => request.body)).toEqual([body, body]);

  school.drop(route);
  await expect(guardianHomeworkService.submitHomework(work)).rejects.toThrow();
  expect(school.requestsTo(route)).toHaveLength(3);
});
