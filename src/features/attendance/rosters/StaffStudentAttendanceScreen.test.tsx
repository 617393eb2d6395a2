import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { StaffStudentAttendanceScreen } from './StaffStudentAttendanceScreen';

const STUDENTS = 'GET /staff/attendance/students';
const SUBMIT = 'POST /staff/attendance/students';
const lastAlert = () => alerts().at(-1);

it('says that a class was submitted only once the school has taken its marks', async () => {
  school.answer(STUDENTS, { students: [{ name: 'Thiri' }] }, 1);
  // Anybody may have written what the notification calls the class.
  await renderScreen(StaffStudentAttendanceScreen, { classId: '12', className: 'Grade 9 A' }, { as: 'staff' });
  await screen.findByText('Thiri');
  press('Submit Attendance');
  expect(lastAlert()).toEqual(['Error', 'Select attendance for at least one student before submitting.']);

  await pullToRefresh();
  await screen.findByText('Grade 3 A');
  const student = school.people.students.findLast(({ classId }) => classId === 12);
  fireEvent.changeText(screen.getByPlaceholderText(/^Search by name/), `${student?.roll_no}`);

  expect(screen.getByRole('button', { name: 'Submit Attendance' })).toBeDisabled();
  // It arrives, but nobody knows: what takes its place is no colleague's mark.
  press(`${student?.name}: Absent`);
  school.lose(SUBMIT);
  school.reply(STUDENTS, 422, {});
  press('Submit Attendance');
  await waitFor(() => expect(lastAlert()).toEqual(['Error', expect.stringMatching(/Could not confirm/)]));

  // The next one does not.
  const alertsBefore = alerts().length;
  press(`${student?.name}: Present`);
  school.reply(SUBMIT, 503, {});
  press('Submit Attendance');
  await waitFor(() => expect(alerts()).toHaveLength(alertsBefore + 1));
  school.restore(SUBMIT);
  school.restore(STUDENTS);

  press(`${student?.name}: Leave`);
  school.reply(SUBMIT, 200, { success: false, message: 'Too late' }, 1);
  press('Submit Attendance');
  await waitFor(() => expect(lastAlert()).toEqual(['Error', 'Grade 3 A: Too late']));

  press('Submit Attendance');
  await waitFor(() => expect(lastAlert()).toEqual(['Success', 'Grade 3 A attendance submitted successfully.']));
  expect(school.requestsTo(SUBMIT).at(-1)?.body).toEqual({
    date: expect.any(String),
    class_id: '12',
    attendance: [{ student_id: student?.id, status: 'leave' }],
  });
});

it('says why a class cannot be shown', async () => {
  school.reply(STUDENTS, 200, { success: false });
  await renderScreen(StaffStudentAttendanceScreen, { classId: '12', className: '3 A' }, { as: 'staff' });
  await screen.findByText('Could not load the data.');
  expect(lastAlert()).toEqual(['Error', 'Could not load students.']);
});
