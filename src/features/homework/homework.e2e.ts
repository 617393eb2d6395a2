import { expect, test } from '@tests/browser';

const ONE_POINT = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';
const photo = (name: string) => ({ name, mimeType: 'image/png', buffer: Buffer.from(ONE_POINT, 'base64') });

test('a guardian hands in homework and sees that it has arrived', async ({ page, school, openAs }) => {
  await openAs('guardian');
  await page.getByRole('tab', { name: 'Academic' }).click();
  await page.getByRole('button', { name: 'Homework' }).click();
  await page.getByRole('tab', { name: 'Ongoing' }).click();
  const card = page.getByRole('button', { name: 'Areas of rectangles' });
  await expect(card).toContainText('Not submitted');
  await card.click();
  await page.getByRole('button', { name: 'photo2.jpg' }).click();
  await page.getByRole('button', { name: 'Close' }).click();

  await card.click();
  await page.getByRole('button', { name: 'Submit Homework' }).click();
  const picker = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Attach File' }).click();
  await (await picker).setFiles([photo('first.png'), photo('second page')]);
  await page.getByRole('button', { name: 'Remove second page.png' }).waitFor();
  await page.getByRole('button', { name: 'Submit Homework' }).click();
  await page.getByText('Homework submitted successfully').waitFor();
  const body = { student_id: '1035', type: 'images', 'files[]': ['first.png', 'second page.png'] };
  expect(school.requestsTo('POST /guardian/homework/5/submit').map((request) => request.body)).toEqual([body]);

  await page.getByRole('button', { name: 'OK' }).click();
  await expect(card).not.toContainText('Not submitted');
  await card.click();
  await expect(page.getByRole('button', { name: 'Resubmit Homework' })).toBeVisible();
});

test('an administrator follows a notification to the homework of the school', async ({ page, openAs }) => {
  await openAs('admin');
  await page.getByRole('button', { name: 'Notifications' }).first().click();
  await page.getByRole('button', { name: 'Homework this week' }).click();
  await page.getByRole('button', { name: 'Multiplying fractions' }).click();
  await expect(page.getByText('Admin portal is view-only.')).toBeVisible();
});
