import { expect, pullDown, test } from '@tests/browser';

test('a list that a finger pulls down is loaded again', async ({ page, school, openAs }) => {
  await openAs('admin');
  await page.getByRole('button', { name: 'Notifications' }).first().click();
  await expect(page.getByText('New exam')).toBeVisible();
  const notifications = [{ id: 1, role: 'admin', title: 'Fire drill' }];
  school.answer('GET /notifications', { notifications });
  await pullDown(page);
  await expect(page.getByText('Fire drill')).toBeVisible();
});
