import { expect, skipOnboarding, test } from '@tests/browser';

test('somebody without an account finds a school, keeps it and compares it', async ({ page, app, school }) => {
  school.settings.isSignInRequired = false;
  await skipOnboarding(page);
  await page.goto(app);
  await page.getByRole('button', { name: 'Yangon' }).click();
  await page.getByRole('button', { name: 'BEHS 2 Hlaing' }).click();
  await expect(page.getByText('No. 24, School Road, Hlaing Township, Yangon')).toBeVisible();
  await page.getByRole('button', { name: 'Add to favorites' }).click();
  await page.getByRole('button', { name: 'OK' }).click();

  await page.getByRole('button', { name: 'Go back' }).click();
  await page.getByRole('button', { name: 'Go back' }).click();
  await page.getByRole('tab', { name: 'Favorite' }).click();
  await expect(page.getByRole('button', { name: 'BEHS 2 Hlaing' })).toBeVisible();

  await page.getByRole('tab', { name: 'Compare' }).click();
  for (const [side, name] of [
    ['School A', 'BEHS 2 Hlaing'],
    ['School B', 'Lotus Mandalay'],
  ] as const) {
    await page.getByRole('button', { name: side }).click();
    await page.getByPlaceholder('Search schools...').fill(name);
    await page.getByRole('dialog').getByRole('button', { name }).click();
  }
  await expect(page.getByText('Lotus International School, Mandalay')).toBeVisible();
  await expect(page.getByText('No. 24, School Road, Hlaing Township, Yangon')).toBeVisible();

  expect(school.requests.filter(({ headers }) => 'authorization' in headers)).toEqual([]);
});
