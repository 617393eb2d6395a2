import { expect, test } from '@tests/browser';

const GATE = { latitude: 16.8412, longitude: 96.1735 };

test('a member of the staff checks in at the school and leaves from the street', async ({ page, context, openAs }) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ ...GATE, latitude: 16.9 });
  await openAs('staff');
  await expect(page.getByText('Outside range')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Check In' })).toBeDisabled();

  await context.setGeolocation(GATE);
  await page.getByRole('button', { name: 'Check In' }).click();
  await context.setGeolocation({ ...GATE, latitude: 16.9 });
  await expect(page.getByText('Outside range')).toBeVisible();
  await page.getByRole('button', { name: 'Check Out' }).click();
  await expect(page.getByRole('button', { name: 'Checked Out' })).toBeDisabled();
});
