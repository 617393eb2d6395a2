import { expect, test } from '@tests/browser';

test('a guardian follows a notification to its event, looks at a photo and answers a poll', async ({
  page,
  openAs,
}) => {
  await openAs('guardian');
  await page.evaluate(() => tavenorPush?.press({ data: { type: 'event_created', event_id: '1' } }));
  await expect(page.getByText('Sports ground')).toBeVisible();
  await page.getByRole('button', { name: 'Photos 2' }).click();
  await expect(page.getByRole('button', { name: 'Save to Gallery' })).toBeVisible();
  await expect(page.getByText('Sports ground')).toBeHidden();
  await page.getByRole('button', { name: 'Close' }).click();

  await page.getByRole('button', { name: 'List view' }).click();
  const announcement = page.getByRole('button', { name: /^Evening for parents/ });
  await announcement.click();
  // The second of two quick taps would fall beside the sheet, which is still on its way up.
  await page.mouse.down();
  await page.mouse.up();
  await page.getByRole('button', { name: 'Not Sure' }).click();
  await page.getByRole('button', { name: 'Confirm' }).click();
  const answer = page.getByRole('button', { name: 'Not Sure' });
  await expect(answer).toHaveAttribute('aria-selected', 'true');
  await page.reload();
  await page.getByRole('tab', { name: 'Announcements' }).click();
  await announcement.click();
  await expect(answer).toHaveAttribute('aria-selected', 'true');
});

test('an administrator says who comes to an event and marks everything as read', async ({ page, school, openAs }) => {
  await openAs('admin');
  await page.getByRole('tab', { name: 'Announcements' }).click();
  const markAll = page.getByRole('button', { name: 'Mark all as read' });
  await markAll.click();
  await expect(markAll).toBeHidden();
  await page.getByRole('button', { name: 'Calendar' }).click();
  await page.getByRole('button', { name: new RegExp(`^${new Date().getDate()} `) }).click();
  await page.getByRole('button', { name: 'Sports day' }).click();
  await page.getByRole('button', { name: 'Going', exact: true }).click();
  await page.getByRole('button', { name: 'Confirm' }).click();
  await expect(page.getByText('Your response has been recorded')).toBeVisible();
  expect(school.requestsTo('POST /admin/calendar/events/1/attendance')).toHaveLength(1);
});
