import { expect, test } from '@tests/browser';

test('a teacher sets homework, collects it and publishes the results', async ({ page, school, openAs }) => {
  await openAs('teacher');
  await page.getByRole('tab', { name: 'Academic' }).click();
  await page.getByRole('button', { name: 'Homework' }).click();
  await page.getByRole('button', { name: 'Create Homework' }).click();

  await page.getByLabel('Title').fill('Rivers of Myanmar');
  await page.getByRole('button', { name: 'Subject' }).click();
  await page.getByRole('button', { name: 'Mathematics' }).click();
  await page.getByRole('button', { name: 'Class' }).click();
  await page.getByRole('button', { name: 'Grade 5 B (Grade 5)' }).click();
  const today = page.getByRole('button', { name: new RegExp(`^${new Date().getDate()} `) });
  // Over as soon as it has been set.
  for (const field of ['Start Date', 'End Date']) {
    await page.getByRole('button', { name: field }).click();
    await today.click();
    await expect(today).toHaveCount(0);
  }
  await page.getByLabel('Start Time').fill('00:00');
  await page.getByLabel('End Time').fill('00:01');
  await page.getByRole('button', { name: 'Add Attachment' }).click();
  const picker = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Choose PDF' }).click();
  await (await picker).setFiles([{ name: 'map.pdf', mimeType: 'application/pdf', buffer: Buffer.from('map') }]);
  await page.getByText('Maximum files reached').waitFor();
  await page.getByRole('button', { name: 'Create Homework' }).click();
  await page.getByText('Homework created successfully').waitFor();
  await page.getByRole('button', { name: 'OK' }).click();

  const card = page.getByRole('button', { name: 'Rivers of Myanmar' });
  await page.getByRole('tab', { name: 'Completed' }).click();
  await card.click();
  await page.getByRole('button', { name: 'Track Collection' }).click();
  await page.getByRole('button', { name: 'Aye Chan Naing: Not Collected' }).click();
  const others = school.people.students.filter(({ classId, roll_no }) => classId === 13 && roll_no !== '1');
  for (const { name } of others) await page.getByRole('button', { name: `${name}: Collected` }).click();
  await page.getByRole('button', { name: 'Save Collection' }).click();
  await page.getByText('Results published successfully').waitFor();
  await page.getByRole('button', { name: 'OK' }).click();

  await page.getByRole('tab', { name: 'Results' }).click();
  await card.click();
  await page.getByRole('button', { name: 'View Results' }).click();
  await expect(page.getByRole('button', { name: 'Aye Chan Naing' })).toContainText('Not Submitted');
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('button', { name: 'Homework' })).toBeVisible();
});
