import { expect, skipOnboarding, test } from '@tests/browser';

const THREE = [101, 102, 103].map((id) => ({ id, short_name: `School ${id}`, type: 'High School' }));

test('a visitor who keeps the location secret finds a school on the map of Yangon', async ({ page, school, app }) => {
  school.settings.isSignInRequired = false;
  school.reply('GET /api/app/bypass/schools', 200, { data: THREE });
  const searchedAt: number[] = [];
  let hasAskedForMap = false;
  page.on('request', (request) => {
    hasAskedForMap ||= /Leaflet.*\.js/.test(request.url());
  });
  // By the browser's own clock: events reach the test a little late.
  page.on('requestfinished', (request) => {
    if (request.url().includes('/search?')) searchedAt.push(request.timing().startTime);
  });
  await skipOnboarding(page);
  await page.addInitScript(() => {
    // Somebody thinks about it for five seconds, and refuses.
    navigator.geolocation.getCurrentPosition = (_found, fail) =>
      setTimeout(() => fail?.({ code: 1, PERMISSION_DENIED: 1 } as GeolocationPositionError), 5000);
  });
  await page.goto(app);
  const tab = page.getByRole('tab', { name: 'Map' });
  await expect(tab).toBeVisible();
  expect(hasAskedForMap).toBe(false);
  await tab.click();
  await expect(page.locator('.leaflet-tile-loaded').first()).toBeVisible();
  expect(hasAskedForMap).toBe(true);
  await expect(page.getByText(/Placing schools on map… [12]\/3/)).toBeVisible();
  await expect(page.getByText('Location permission denied')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'All schools' })).toBeVisible();
  expect(searchedAt).toHaveLength(3);
  const pauses = searchedAt.slice(1).map((time, index) => time - (searchedAt[index] ?? 0));
  expect(Math.min(...pauses)).toBeGreaterThanOrEqual(1100);

  await page.getByRole('button', { name: 'BEHS 2 Hlaing', exact: true }).click();
  await page
    .getByRole('button', { name: /^BEHS 2 Hlaing.*High School/ })
    .last()
    .click();
  await expect(page.getByRole('tablist')).toBeHidden();
});
