import { expect, test } from '@tests/browser';

test('a teacher makes a student the class leader, and the family sees it', async ({ page, openAs }) => {
  const openAcademic = async (entry: string) => {
    await page.getByRole('tab', { name: 'Academic' }).click();
    await page.getByRole('button', { name: entry }).click();
  };

  await openAs('teacher');
  await openAcademic('My Classes');
  await page.getByRole('button', { name: 'Grade 5 B' }).click();
  const student = page.getByRole('button', { name: 'Su Myat Aung' });
  await student.click();
  await page.getByRole('button', { name: 'Assign Class Leader' }).click();
  await expect(student).toContainText('Class Leader');

  await student.click();
  await page.getByRole('button', { name: 'View Full Profile' }).click();
  await expect(page.getByText('PGS-1035')).toBeVisible();
  await page.getByRole('tab', { name: 'Remarks' }).click();
  await expect(page.getByText('Helps others')).toBeVisible();
  await page.getByRole('button', { name: 'Go back' }).click();
  await page.getByRole('tab', { name: 'Rankings' }).click();
  await page.getByRole('button', { name: 'First monthly test' }).click();
  await page.getByRole('button', { name: 'Mid-term exams' }).click();
  await expect(page.getByText('262/400')).toBeVisible();

  await page.evaluate(() => localStorage.clear());
  await openAs('guardian');
  await openAcademic('Profile');
  await expect(page.getByText('Class Leader').first()).toBeVisible();
  await expect(page.getByText('Yes')).toBeVisible();
});
