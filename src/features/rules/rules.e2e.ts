import { expect, test } from '@tests/browser';

test('a guardian reads the rules in a sheet that leaves the list in sight, also when the phone is turned', async ({
  page,
  openAs,
}) => {
  await openAs('guardian');
  await page.getByRole('tab', { name: 'Utilities' }).click();
  await page.getByRole('button', { name: 'Rules', exact: true }).click();
  await page.getByRole('button', { name: 'Coming to School category' }).click();
  const title = page.getByRole('heading', { name: 'Coming to School' });
  for (const [width, height] of [
    [360, 640],
    [640, 360],
  ] as const) {
    await page.setViewportSize({ width, height });
    await expect.poll(async () => (await title.boundingBox())?.y).toBeGreaterThan(height * 0.3);
    await page.getByText('Please follow these rules').scrollIntoViewIfNeeded();
    await expect(page.getByText('Please follow these rules')).toBeInViewport();
  }
  const beside = page.getByRole('button', { name: 'Close', includeHidden: true }).first();
  await beside.click({ position: { x: 20, y: 20 } });
  await expect(title).toBeHidden();
  await expect(page.getByText('Uniform')).toBeVisible();
});
