import { signInAs } from '@tests/signInAs';
import { guardianHomeworkService } from './guardian/guardianHomeworkService';
import { createHomework } from './teacher/create/createHomework';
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
  expect(await createHomework({ ...draft, ...end })).toEqual({ success: true });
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
