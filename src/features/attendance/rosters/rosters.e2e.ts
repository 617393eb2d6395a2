import { expect, test } from '@tests/browser';

test('the office marks the class that a notification names', async ({ page, school, openAs }) => {
  await openAs('staff');
  await expect(page.getByText('Utilities', { exact: true })).toBeVisible();
  const data = { type: 'attendance', class_id: '12', title: 'Attendance', message: 'Please mark Grade 3 A' };
  await page.evaluate((message) => tavenorPush?.receive({ data: message }), data);
  await page.evaluate(() => tavenorPush?.press());

  await expect(page.getByText('Grade 3 A', { exact: true })).toBeVisible();
  const student = school.people.students.findLast(({ classId }) => classId === 12);
  await page.getByPlaceholder(/^Search by name/).fill(student?.name ?? '');
  await page.getByRole('button', { name: `${student?.name}: Leave` }).click();
  await page.getByRole('button', { name: 'Submit Attendance' }).click();

  await expect(page.getByText('Grade 3 A attendance submitted successfully.')).toBeVisible();
  expect(school.requestsTo('POST /staff/attendance/students').map(({ body }) => body)).toEqual([
    { date: expect.any(String), class_id: '12', attendance: [{ student_id: student?.id, status: 'leave' }] },
  ]);
});
