import { expect, test } from '@tests/browser';

test("a teacher enters a class's marks and completes the exam", async ({ page, school, openAs }) => {
  await openAs('teacher');
  await page.getByRole('tab', { name: 'Academic' }).click();
  await page.getByRole('button', { name: 'Exam', exact: true }).click();
  await page.getByRole('tab', { name: 'Completed' }).click();
  await page.getByRole('button', { name: 'Second monthly test' }).click();
  await page.getByRole('button', { name: 'Enter Grades: Mathematics' }).click();

  const fields = page.getByRole('textbox', { name: /: Marks$/ });
  await fields.nth(2).fill('120');
  await expect(fields.nth(2)).toHaveValue('');
  await fields.nth(2).fill('85');
  // The fourth row is closed: the key leads past it.
  await fields.nth(2).press('Enter');
  await expect(fields.nth(4)).toBeFocused();
  await page.keyboard.type('70');

  // Nothing typed is lost on the way out and in again.
  await page.getByRole('button', { name: 'Go back' }).click();
  await page.getByRole('button', { name: 'Second monthly test' }).click();
  await page.getByRole('button', { name: 'Enter Grades: Mathematics' }).click();
  await expect(fields.nth(4)).toHaveValue('70');

  await page.getByRole('button', { name: 'Save Grades' }).click();
  await page.getByRole('button', { name: 'Save and finish exam' }).click();
  await page.getByText('Grades submitted successfully').waitFor();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByText('Graded', { exact: true })).toHaveCount(2);
  expect(school.requestsTo('POST /teacher/exams/4/grades')).toHaveLength(1);
  expect(school.requestsTo('POST /teacher/exams/4/complete')).toHaveLength(1);

  // By then the list knows it, too.
  await page.getByRole('button', { name: 'Close' }).click();
  await page.getByRole('tab', { name: 'Results' }).click();
  await expect(page.getByRole('button', { name: 'Second monthly test' })).toBeVisible();
  await page.getByRole('button', { name: 'Go back' }).click();
  await expect(page.getByRole('button', { name: 'Exam', exact: true })).toBeVisible();
});
