import { expect, test } from '@tests/browser';

// The centre of administrators marks nothing by itself, so every request to mark comes from the tap.
const data = { title: 'Welcome', message: 'See your notifications', notification_id: '1' };

test('a pressed notification opens the notification centre, in the open app and at a launch', async ({
  page,
  school,
  openAs,
}) => {
  await openAs('admin');
  const centre = page.getByText('Notifications', { exact: true });
  const utilities = page.getByText('Utilities', { exact: true }).last();
  await expect(utilities).toBeVisible();

  await page.evaluate((message) => tavenorPush?.receive({ data: message }), data);
  await page.evaluate(() => tavenorPush?.press());
  await expect(centre).toBeVisible();
  expect(school.requestsTo('POST /notifications/1/read')).toHaveLength(1);

  await page.evaluate((message) => tavenorPush?.launchFrom({ data: message }), data);
  await expect.poll(() => school.requestsTo('POST /notifications/1/read').length).toBe(2);
  await expect(centre).toBeVisible();
  // One way back leads home: the centre was opened once.
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(utilities).toBeVisible();
  expect(school.requestsTo('POST /notifications/1/read')).toHaveLength(2);
});
