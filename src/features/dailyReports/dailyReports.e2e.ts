import { expect, test } from '@tests/browser';

test('a member of the staff reads an answer with its papers, and reports something else', async ({ page, openAs }) => {
  await openAs('staff');
  await page.getByRole('tab', { name: 'Utilities' }).click();
  await page.getByRole('button', { name: 'Daily Report' }).click();
  await page.getByText('Broken gate at the playground').click();
  await page.getByRole('button', { name: 'The gate.png' }).click();
  // The report has made way for the picture.
  await expect(page.getByText('The gate was repaired this morning', { exact: false })).toBeHidden();
  await page.getByRole('button', { name: 'Close', exact: true }).click();

  await page.getByText('Broken gate at the playground').click();
  const paper = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Offer of the locksmith.pdf' }).click();
  expect((await paper).url()).toContain('/storage/worksheet.pdf');

  await page.getByRole('button', { name: 'New Report' }).click();
  await page.getByRole('radio', { name: 'Request' }).click();
  await page.getByRole('button', { name: 'Send To' }).click();
  await page.getByRole('radio', { name: 'Buildings and grounds' }).click();
  await page.getByPlaceholder('Subject').fill('A lamp for the library');
  await page.getByPlaceholder('Message').fill('It is too dark to read there.');
  await page.getByRole('button', { name: 'Submit Report' }).click();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await expect(page.getByText('A lamp for the library')).toBeVisible();
});
