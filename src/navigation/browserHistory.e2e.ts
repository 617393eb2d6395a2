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
