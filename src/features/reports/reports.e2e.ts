import { expect, test } from '@tests/browser';

test("a teacher sends a student's month, and the guardian reads it", async ({ page, school, openAs }) => {
  const child = school.people.students.find(({ id }) => id === 1035)?.name ?? '';
  const openReport = async () => {
    await page.getByRole('tab', { name: 'Academic' }).click();
    await page.getByRole('button', { name: /^Academic Report/ }).click();
  };
  await openAs('teacher');
  await openReport();
  await page.getByRole('button', { name: 'Grade 5 — B' }).click();
  await page.getByRole('button', { name: child }).click();
  await page.getByRole('button', { name: 'Open discipline form' }).click();
  for (const field of await page.getByPlaceholder('Enter %').all()) await field.fill('43');
  await page.getByRole('button', { name: 'Save Report' }).click();
  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByRole('button', { name: 'Submit' }).click();
  await expect(page.getByText('Report received.')).toBeVisible();

  await page.evaluate(() => localStorage.clear());
  await openAs('guardian');
  await openReport();
  await expect(page.getByText('43%').first()).toBeVisible();
});

test('marks that one window sends stand in the other one, too', async ({ page, app, openAs }) => {
  await openAs('teacher');
  const other = await page.context().newPage();
  await other.goto(app);
  for (const window of [page, other]) {
    await window.getByRole('tab', { name: 'Academic' }).click();
    await window.getByRole('button', { name: 'Report Card', exact: true }).click();
    await window.getByRole('button', { name: /^Mathematics/ }).click();
    await window.getByRole('button', { name: /^2nd Term/ }).click();
  }
  await page.getByRole('textbox').first().fill('61');
  await page.getByRole('textbox').first().press('Enter');
  await expect(page.getByRole('textbox').nth(1)).toBeFocused();
  await expect(other.getByRole('textbox').first()).toHaveValue('61');
  await page.getByRole('button', { name: 'Send to Admin' }).click();
  await page.getByRole('button', { name: 'Send', exact: true }).click();
  await expect(other.getByText('61%')).toBeVisible();
});
