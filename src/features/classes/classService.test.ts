import { signInAs } from '@tests/signInAs';
import { classService } from './classService';
import { classAPI } from './guardian/classAPI';

it.each([
  [undefined, {}],
  ['', {}],
  [7, { exam_id: '7' }],
])('asks for the rankings after exam %j', async (examId, query) => {
  await signInAs('teacher');
  await classService.getClassRankings(13, examId);
  expect(school.requestsTo('GET /teacher/classes/13/rankings')[0]?.query).toEqual(query);
});

it('lists and sends switch requests, whatever a school puts into them', async () => {
  await signInAs('teacher');
  const route = '/teacher/classes/13/switch-requests';
  school.reply(`GET ${route}`, 404, {});
  expect(await classService.getSwitchRequests(13)).toEqual({ outgoing_requests: [], incoming_requests: [] });
  const requests = { outgoing_requests: [{ id: 5, period: 2 }], incoming_requests: [] };
  school.answer(`GET ${route}`, requests);
  expect(await classService.getSwitchRequests(13)).toEqual(requests);

  for (const change of [`POST ${route}`, `PUT ${route}/5`]) school.answer(change, null);
  await classService.createSwitchRequest(13, { period: 2 });
  await classService.updateSwitchRequest(13, 5, { status: 'accepted' });
  expect(school.requestsTo(`POST ${route}`)[0]?.body).toEqual({ period: 2 });
  expect(school.requestsTo(`PUT ${route}/5`)[0]?.body).toEqual({ status: 'accepted' });
});

it('has nobody in a subject that the school does not know', async () => {
  await signInAs('teacher');
  school.answer('GET /teacher/subjects/3/students', { students: [{ id: 1036, name: 'Yoon' }] }, 1);
  expect((await classService.getSubjectStudents(3)).students).toMatchObject([{ id: 1036, name: 'Yoon' }]);
  school.reply('GET /teacher/subjects/3/students', 404, {});
  expect((await classService.getSubjectStudents(3)).students).toEqual([]);
});

it.each([
  ['statistics', classAPI.getClassStatistics],
  ['timetable', classAPI.getClassTimetable],
])("hands on the %s of a child's class as they came", async (what, get) => {
  await signInAs('guardian');
  const data = { average: '87.5', days: [null] };
  school.answer(`GET /guardian/students/1035/class/${what}`, data);
  expect(await get(1035)).toEqual(data);
});
