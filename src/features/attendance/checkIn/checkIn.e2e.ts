import { expect, tapAsSoonAs, test } from '@tests/browser';

const GATE = { latitude: 16.8412, longitude: 96.1735 };

test('a member of the staff checks in at the school and leaves from the street', async ({ page, context, openAs }) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ ...GATE, latitude: 16.9 });
  await openAs('staff');
  await expect(page.getByText('Outside range')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Check In' })).toBeDisabled();

  await context.setGeolocation(GATE);
  await page.getByRole('button', { name: 'Check In' }).click();
  // Whoever cannot see that the button has become another one hears the time.
  await expect(page.locator('[aria-live]')).toHaveText(/^Check In\d/);
  await context.setGeolocation({ ...GATE, latitude: 16.9 });
  await expect(page.getByText('Outside range')).toBeVisible();
  await page.getByRole('button', { name: 'Check Out' }).click();
  await expect(page.getByRole('button', { name: 'Checked Out' })).toBeDisabled();
});

test('the home opens where a browser tells no page its place', async ({ page, openAs }) => {
  await page.addInitScript(() => Reflect.deleteProperty(Navigator.prototype, 'geolocation'));
  await openAs('staff');
  await expect(page.getByRole('button', { name: 'Check In' })).toBeDisabled();
});

test('a tap that was meant for "Check In" does not end the day', async ({ page, context, school, openAs }) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation(GATE);
  await openAs('staff');
  const checkIn = page.getByRole('button', { name: 'Check In' });
  await checkIn.click();
  await expect(page.getByRole('button', { name: 'Check Out' })).toBeEnabled();

  const answer = school.hold('GET /staff/attendance/daily');
  await page.reload();
  await checkIn.click({ trial: true });
  // The button's label, followed by that of the first time.
  await tapAsSoonAs('Check OutCheck In', checkIn, answer);
  await expect(page.getByRole('button', { name: 'Check Out' })).toBeEnabled();
  expect(school.requestsTo('POST /staff/attendance/check-out')).toEqual([]);
  await page.getByRole('button', { name: 'Check Out' }).click();
  await expect(page.getByRole('button', { name: 'Checked Out' })).toBeDisabled();
});
