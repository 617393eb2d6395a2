import { expect, test } from '@tests/browser';

test('a teacher who is also a parent changes sides and back, and stays there', async ({ page, openAs }) => {
  await openAs('both');
  const openAccount = async () => {
    await page.getByRole('tab', { name: 'Academic' }).click();
    await page.getByRole('button', { name: 'Settings' }).click();
  };
  await openAccount();
  await page.getByRole('button', { name: 'Switch to Guardian Portal' }).click();
  await page.getByRole('button', { name: 'Switch', exact: true }).click();
  await expect(page.getByRole('button', { name: 'Switch to Guardian Portal' })).toBeHidden();

  await openAccount();
  await page.getByRole('button', { name: 'Switch to Teacher' }).click();
  await page.getByRole('button', { name: 'Switch', exact: true }).click();
  await page.getByText('Switched to Teacher role successfully!').waitFor();
  await page.getByRole('button', { name: 'OK' }).click();
  await page.reload();
  await openAccount();
  await expect(page.getByText('Teacher ID: T-202')).toBeVisible();
});

test('a member of the staff signs out of a shared phone', async ({ page, school, openAs }) => {
  await openAs('staff');
  await page.getByRole('tab', { name: 'Profile' }).click();
  // Whoever goes from row to row with the keyboard finds none behind the bar of the tabs.
  await page.setViewportSize({ width: 390, height: 700 });
  const bar = await page.getByRole('tab', { name: 'Profile' }).boundingBox();
  for (const name of ['Terms and Conditions', 'Privacy Policy']) {
    const row = page.getByRole('button', { name });
    await row.focus();
    const box = await row.boundingBox();
    expect((box?.y ?? 0) + (box?.height ?? 0)).toBeLessThan(bar?.y ?? 0);
  }
  await page.getByRole('button', { name: 'Logout' }).click();
  const question = page.getByText('Are you sure you want to logout?');
  // Taps do nothing until the dialog has stood for a moment: this one waits for that.
  await question.click();
  await page.mouse.click(5, 5);
  await expect(question).toBeVisible();
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(question).toBeHidden();

  const requests = school.requests.length;
  await page.getByRole('button', { name: 'Logout' }).click();
  await page.getByRole('button', { name: 'Logout' }).last().click();
  await page.getByPlaceholder('Password').waitFor();
  expect(school.requests).toHaveLength(requests);
  const keys = await page.evaluate(() => Object.keys(localStorage));
  expect(keys.filter((key) => /^@tavenor_cache_|token/.test(key))).toEqual([]);
});
