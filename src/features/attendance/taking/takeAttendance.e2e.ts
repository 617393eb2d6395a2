import { expect, test } from '@tests/browser';

test('a teacher marks the lesson that is going on and comes back to the menu', async ({ page, school, openAs }) => {
  await openAs('teacher');
  await page.getByRole('tab', { name: 'Academic' }).click();
  await page.getByRole('button', { name: /^Take Attendance/ }).click();

  await page.getByRole('button', { name: 'All Present' }).click();
  await page
    .getByRole('button', { name: /: Leave$/ })
    .first()
    .click();
  await page.getByRole('button', { name: 'Submit Attendance' }).click();
  await expect(page.getByText('Attendance saved successfully')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByRole('button', { name: /^Take Attendance/ })).toBeVisible();
  expect(school.requestsTo('POST /teacher/attendance')).toHaveLength(1);
});
