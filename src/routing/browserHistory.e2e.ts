import { expect, test } from '@tests/browser';

test("the browser's Back closes what is open, and the app only when nothing is", async ({ page, openAs }) => {
  await openAs('both');
  const academic = page.getByRole('tab', { name: 'Academic' });
  const settings = page.getByRole('button', { name: 'Settings' });
  const dialog = page.getByRole('dialog');
  await academic.click();
  await settings.click();
  await page.getByRole('button', { name: 'Change Password' }).click();
  await expect(dialog).toBeVisible();

  await page.goBack();
  await expect(dialog).toBeHidden();
  await page.goBack();
  await expect(settings).toBeVisible();
  await page.goBack();
  await expect(academic).toHaveAttribute('aria-selected', 'false');

  // After a new start nothing is open any more.
  await academic.click();
  await settings.click();
  await page.reload();
  await academic.click();
  await settings.click();
  await page.goBack();
  await expect(settings).toBeVisible();
});

test('it closes a sheet over the first page too, and a choice made there leaves nothing to go back from', async ({
  page,
  openAs,
}) => {
  await openAs('guardian');
  const chooser = page.getByRole('button', { name: 'Select Student' });
  const sheet = page.getByRole('dialog');
  await chooser.click();
  await expect(sheet).toBeVisible();
  await page.goBack();
  await expect(sheet).toBeHidden();
  await expect(chooser).toBeVisible();

  await chooser.click();
  await sheet.getByRole('button', { name: /Roll/ }).last().click();
  await expect(sheet).toBeHidden();
  await expect.poll(() => page.evaluate(() => window.history.state?.depth ?? 0)).toBe(0);
});
