import { expect, test } from '@tests/browser';

// There it is still the evening of Tuesday.
test.use({ viewport: { width: 390, height: 844 }, timezoneId: 'America/New_York' });

test("a guardian turns the pages of the child's week", async ({ page, school, openAs }) => {
  // The sample school has lessons on whichever day it is, also on a Saturday.
  const lessons = [{ period: 1, start_time: '08:00', end_time: '08:45' }];
  const schedule = { Tuesday: lessons, Wednesday: lessons, Thursday: lessons, Friday: lessons };
  for (const child of [1035, 1003]) school.answer(`GET /guardian/students/${child}/timetable`, { schedule });
  const now = new Date('2027-03-10T08:10+06:30');
  await page.clock.install({ time: now });
  // The school's clock goes before the phone's.
  await page.route('**/api/v1/**', async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, headers: { ...response.headers(), date: now.toUTCString() } });
  });
  await openAs('guardian');
  await page.getByRole('tab', { name: 'Academic' }).click();
  await page.getByRole('button', { name: 'Timetable' }).click();
  const tab = (name: string) => page.getByRole('tab', { name, exact: true });
  await expect(tab('Wed')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText('No classes scheduled')).toBeHidden();

  await tab('Sun').click();
  await expect(page.getByText('No classes scheduled').last()).toBeInViewport({ ratio: 1 });
  await page.setViewportSize({ width: 600, height: 844 });
  await expect(page.getByText('No classes scheduled').last()).toBeInViewport({ ratio: 1 });
  await page.mouse.move(200, 500);
  await page.mouse.wheel(-600, 0);
  await expect(tab('Sat')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText('Saturday', { exact: true })).toBeVisible();

  // Another child, chosen while this screen lies below.
  await page.evaluate(() => tavenorPush?.press({ data: { screen: 'LeaveRequest' } }));
  await page.getByRole('button', { name: /^Select Student/ }).click();
  // Whoever only hears the app is told who is chosen.
  await expect(page.getByRole('button', { name: /Su Myat Aung/, pressed: true })).toBeVisible();
  await page.getByText('Su Myat Oo').last().click();
  await page.getByRole('button', { name: 'Go back' }).last().click();
  await expect(tab('Sat')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText('No classes scheduled').first()).toBeInViewport({ ratio: 1 });
});
