import { expect, test } from '@tests/browser';

test('a class teacher looks up how a lesson of last month went', async ({ page, openAs }) => {
  await openAs('teacher');
  await page.getByRole('tab', { name: 'Academic' }).click();
  await page.getByRole('button', { name: /^Attendance History/ }).click();
  await page.getByRole('button', { name: 'My Class' }).click();
  await page.getByRole('tab', { name: 'Custom' }).click();
  await page.getByRole('button', { name: 'Previous Month' }).click();
  await page.getByTestId(/^dot-/).first().click();
  await page
    .getByRole('button', { name: /\(Grade 5 B\)/ })
    .first()
    .click();
  await expect(page.getByText('Roll No: 16')).toBeAttached();
});

test('a guardian looks up a day of last month', async ({ page, openAs }) => {
  await openAs('guardian');
  await page.getByRole('tab', { name: 'Academic' }).click();
  await page.getByRole('button', { name: /^Attendance/ }).click();
  await expect(page.getByText('Attendance Rate')).toBeVisible();
  await page.getByRole('tab', { name: 'History' }).click();
  await page.getByRole('button', { name: 'Previous Month' }).click();
  await page
    .getByRole('button', { name: /^Present / })
    .last()
    .click();
  // The home below it names the lesson that is going on, which may be the first one, too.
  await expect(page.getByRole('dialog').getByText('Period 1')).toBeVisible();
});
