import { screen } from '@testing-library/react-native';
import { press, renderScreen } from '@tests/screen';
import type { HomeworkRecord } from '../homeworkTypes';
import { TeacherHomeworkSheet } from './TeacherHomeworkSheet';

const DETAIL = 'GET /teacher/homework/5';
const card: HomeworkRecord = {
  id: 5,
  title: 'Map',
  status: 'ongoing',
  type: 'Regular',
  class: 'B',
  class_id: 13,
  subject: 'Art',
  attachments: [],
  is_your_subject: true,
  submission_count: 4,
};
const remove = jest.fn();
const ignore = () => undefined;
const Sheet = ({ route }: { route: { params: { canDelete?: boolean } } }) => (
  <TeacherHomeworkSheet homework={card} onClose={ignore} onDelete={route.params.canDelete ? remove : undefined} />
);

const openSheet = async (detail: object, canDelete = false) => {
  school.answer(DETAIL, { description: 'All rivers', class: 'A', class_id: 11, ...detail });
  await renderScreen(Sheet, { canDelete }, { as: 'teacher' });
  await screen.findByText('All rivers');
};

it.each([
  [
    'completed',
    'regular',
    'Track Collection',
    'HomeworkCollection {"homeworkId":5,"homeworkTitle":"Map","classId":13}',
  ],
  ['completed', 'pdf', 'Start Grading', 'HomeworkGrading {"homeworkId":5,"className":"B"}'],
  ['completed', 'non_autograded', 'View Submissions', 'SubmissionsList {"homeworkId":5,"className":"B"}'],
  ['published', 'auto_graded', 'View Results', 'HomeworkResults {"homeworkId":5}'],
])('leads from %s homework of the type %s on by "%s"', async (status, type, button, route) => {
  await openSheet({ status, homework_type: type });
  press(button);
  expect(await screen.findByText(`Route ${route}`)).toBeVisible();
});

it('says all that is known, and of the class what the card says', async () => {
  await openSheet({
    start_date_time: '2026-03-05 02:35:00',
    end_date_time: 'soon',
    grade: 'Grade 5',
    online_answer: false,
  });
  const texts = ['Ongoing', 'B', 'Grade 5', 'Mar 5, 2026, 9:05 AM', 'soon', 'No', '4'];
  for (const text of texts) expect(screen.getByText(text)).toBeVisible();
  expect(screen.queryByText('Results published')).toBeNull();
});

it.each([
  ['upcoming', false],
  ['completed', true],
])('offers nothing that cannot be done with %s homework', async (status, canDelete) => {
  await openSheet({ status, homework_type: 'auto_graded' }, canDelete);
  for (const text of ['Delete', 'Start Grading', 'View Submissions', 'Track Collection'])
    expect(screen.queryByText(text)).toBeNull();
});

it('deletes what has not begun', async () => {
  await openSheet({ status: 'upcoming' }, true);
  press('Delete');
  expect(remove).toHaveBeenCalledWith(expect.objectContaining({ id: 5 }));
});
