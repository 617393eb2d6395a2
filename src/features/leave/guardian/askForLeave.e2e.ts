import { expect, test } from '@tests/browser';

test('a guardian asks for leave with a certificate, and takes the request back', async ({ page, school, openAs }) => {
  await openAs('guardian');
  await page.getByRole('tab', { name: 'Utilities' }).click();
  await page.getByRole('button', { name: /^Leave Request/ }).click();
  await page.getByRole('button', { name: 'New Leave Request' }).click();

  await page.getByRole('button', { name: 'Start Date' }).click();
  await page.getByRole('button', { name: 'Next month' }).click();
  await page.getByRole('button', { name: /^15 / }).click();
  await page.getByRole('button', { name: 'End Date' }).click();
  await page.getByRole('button', { name: /^16 / }).click();
  await page.getByPlaceholder('Enter reason...').fill('Chickenpox');
  await page.getByRole('button', { name: 'Attach File' }).click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Gallery' }).click();
  await (await chooser).setFiles('src/assets/images/splash-screen1.jpg');
  await expect(page.getByRole('button', { name: 'Remove attachment' })).toBeVisible();
  await page.getByRole('button', { name: 'Submit', exact: true }).click();
  await expect(page.getByText('Leave request submitted successfully')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();

  await page.getByRole('button', { name: /Chickenpox/ }).click();
  await expect(page.getByText('splash-screen1.jpg')).toBeVisible();
  await page.getByRole('button', { name: 'Cancel Request' }).click();
  await page.getByRole('button', { name: 'Cancel Request' }).last().click();
  await expect(page.getByText('Leave request cancelled successfully')).toBeVisible();
  await expect(page.getByText('Chickenpox')).toBeHidden();
  expect(school.requests.filter(({ method }) => method === 'DELETE')).toHaveLength(1);
});
