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

test('a class that is opened stays under the finger when the one above it closes', async ({ page, openAs }) => {
  await page.setViewportSize({ width: 360, height: 560 });
  await openAs('staff');
  await page.getByText('Student Attendance').first().click();
  // As on phones: browsers hold the place by themselves.
  await page.addStyleTag({ content: '* { overflow-anchor: none !important }' });
  await page.getByRole('button', { name: 'Grade 2 A', exact: true }).click();
  await expect(page.getByRole('button', { name: /: Present$/ }).first()).toBeVisible();
  const opened = page.getByRole('button', { name: 'Grade 9 A', exact: true });
  await opened.scrollIntoViewIfNeeded();
  const placeOf = async () => (await opened.boundingBox())?.y ?? 0;
  const place = await placeOf();
  await opened.click();
  await expect(opened).toHaveAttribute('aria-expanded', 'true');
  expect(Math.abs((await placeOf()) - place)).toBeLessThan(20);
});
